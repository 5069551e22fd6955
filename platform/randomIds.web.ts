export const randomBytes = (count: number): Uint8Array =>
  crypto.getRandomValues(new Uint8Array(count))

/** Browsers keep `crypto.randomUUID` to secure pages; a game at the kitchen table runs over http. */
export function randomUuid(): string {
  const hex = Array.from(randomBytes(16), (byte, index) => {
    if (index === 6) return (byte & 0x0f) | 0x40
    if (index === 8) return (byte & 0x3f) | 0x80
    return byte
  })
    .map((byte) => byte.toString(16).padStart(2, '0'))
    .join('')
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5')
}
