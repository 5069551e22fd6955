const ANSWER_WITHIN_MS = 2000

/** Sends a record to a service of the settings; rejects when it refuses or doesn't answer in time. */
export async function post(url: string, record: unknown): Promise<unknown> {
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), ANSWER_WITHIN_MS)
  try {
    const response = await fetch(url, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(record),
      // The last events are sent while a browser closes the page.
      keepalive: true,
      signal: abort.signal,
    })
    if (!response.ok) throw new Error(`${url} answered ${response.status}`)
    const text = await response.text()
    return text ? JSON.parse(text) : null
  } finally {
    clearTimeout(timer)
  }
}
