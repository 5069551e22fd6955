import { memo } from 'react'

const tile: { uri: string } = require('@/assets/images/checked-pattern@3x.png')
const TILE_SIZE = '56px 88px'

/** A repeated `Image` has no size for its tiles in browsers: dense screens would show them doubled. */
export const CheckedPattern = memo(function CheckedPattern({ opacity }: { opacity: number }) {
  return (
    <div
      style={{
        position: 'absolute',
        inset: 0,
        pointerEvents: 'none',
        opacity,
        backgroundImage: `url(${tile.uri})`,
        backgroundSize: TILE_SIZE,
      }}
    />
  )
})
