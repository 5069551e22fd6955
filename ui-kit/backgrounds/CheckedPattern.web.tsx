import { memo } from 'react'

/** The tile of the phone's picture as an outline: sharp on every screen and no file to fetch. */
const TILE = `<svg xmlns="http://www.w3.org/2000/svg" width="56" height="88"><path fill="#fff" fill-opacity=".27" d="M28 0L56 44L28 88L0 44Z"/></svg>`
const backgroundImage = `url("data:image/svg+xml,${encodeURIComponent(TILE)}")`

/** The faint diamonds over a background. */
export const CheckedPattern = memo(function CheckedPattern({ opacity }: { opacity: number }) {
  return (
    <div
      style={{ position: 'absolute', inset: 0, pointerEvents: 'none', opacity, backgroundImage }}
    />
  )
})
