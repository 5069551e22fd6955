/** False when the event comes too late. It isn't called off. */
export async function isWithin(limitMs: number, event: Promise<boolean>): Promise<boolean> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const limit = new Promise<boolean>((resolve) => {
    timer = setTimeout(resolve, limitMs, false)
  })
  try {
    return await Promise.race([event, limit])
  } finally {
    clearTimeout(timer)
  }
}
