import type NoSleep from 'nosleep.js'
import { useEffect } from 'react'

/** Browsers play a video only after one of these. */
const TAPS = ['click', 'touchend'] as const

/** A phone call stops the video, for example. No display goes dark sooner than this. */
const PLAY_AGAIN_MS = 10_000

declare global {
  interface Navigator {
    /** Only Safari has it. */
    readonly audioSession?: { type: 'auto' | 'ambient' }
  }
}

let users = 0
let letGo = () => {}
let video: NoSleep | undefined

/** The display stays on while the component is mounted. */
export function useKeepAwake() {
  useEffect(() => {
    users++
    if (users === 1) letGo = 'wakeLock' in navigator ? holdWakeLock() : playSilentVideo()
    return () => {
      users--
      if (users === 0) letGo()
    }
  }, [])
}

function holdWakeLock() {
  let lock: Promise<WakeLockSentinel | undefined> | undefined
  const request = () => {
    if (document.visibilityState !== 'visible') return
    // Refused when the battery is low; then the display just dims as usual.
    lock = navigator.wakeLock.request('screen').catch(() => undefined)
  }
  request()
  // The browser takes the lock back whenever the page is hidden.
  document.addEventListener('visibilitychange', request)
  return () => {
    document.removeEventListener('visibilitychange', request)
    lock?.then((held) => held?.release())
  }
}

/**
 * Browsers give no wake lock to pages that come over http, but the display stays on while a video plays.
 */
function playSilentVideo() {
  // An iPhone pauses other apps' music while a page plays a video, even a silent one. `ambient` lets both play.
  if (navigator.audioSession) navigator.audioSession.type = 'ambient'
  const play = () => {
    if (users === 0 || document.visibilityState !== 'visible') return
    // Before the first tap the browser refuses.
    video?.enable().catch(() => {})
  }
  loadVideo().then(play, () => {})
  for (const tap of TAPS) document.addEventListener(tap, play, true)
  document.addEventListener('visibilitychange', play)
  const playingAgain = setInterval(play, PLAY_AGAIN_MS)
  return () => {
    clearInterval(playingAgain)
    for (const tap of TAPS) document.removeEventListener(tap, play, true)
    document.removeEventListener('visibilitychange', play)
    video?.disable()
  }
}

async function loadVideo() {
  const { default: SilentVideo } = await import('nosleep.js')
  video ??= new SilentVideo()
}
