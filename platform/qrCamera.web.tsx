import { useEffect, useRef } from 'react'
import type { CameraAccess, QrCameraProps } from './qrCamera'

const LOOK_INTERVAL_MS = 120
/** Later nobody takes the stream any more: the player has closed the sheet before they gave the permission. */
const TAKEN_WITHIN_MS = 500
const GRANTED: CameraAccess = { granted: true, canAskAgain: true }

/** Browsers give a camera to pages that come over https, and to those of the device itself. */
export const isCameraAvailable = () =>
  window.isSecureContext && navigator.mediaDevices !== undefined

/**
 * The stream that came with the player's permission. `QrCamera` takes it over: opening another could ask
 * them again.
 */
let grantedStream: MediaStream | undefined

function takeGrantedStream() {
  const stream = grantedStream
  grantedStream = undefined
  return stream
}

const openCamera = () =>
  navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } })

export async function getCameraAccess(): Promise<CameraAccess> {
  try {
    const { state } = await navigator.permissions.query({ name: 'camera' })
    return { granted: state === 'granted', canAskAgain: state !== 'denied' }
  } catch {
    // Some browsers don't tell before they have asked.
    return { granted: false, canAskAgain: true }
  }
}

export async function requestCameraAccess(): Promise<CameraAccess> {
  try {
    const stream = await openCamera()
    // Of an earlier tap.
    stop(takeGrantedStream())
    grantedStream = stream
    setTimeout(() => {
      if (grantedStream === stream) stop(takeGrantedStream())
    }, TAKEN_WITHIN_MS)
    return GRANTED
  } catch {
    const { canAskAgain } = await getCameraAccess()
    return { granted: false, canAskAgain }
  }
}

/** A page can't lead to the browser's settings. */
export const canOpenAppSettings = false

export function openAppSettings() {}

export function QrCamera({ onReady, onCode }: QrCameraProps) {
  const video = useRef<HTMLVideoElement>(null)
  const listener = useRef(onCode)
  useEffect(() => {
    listener.current = onCode
  }, [onCode])

  useEffect(() => {
    let isOpen = true
    let stream: MediaStream | undefined

    async function show(picture: HTMLVideoElement) {
      stream = takeGrantedStream() ?? (await openCamera())
      if (!isOpen) return stop(stream)
      picture.srcObject = stream
      await picture.play()
      const detector = await createDetector()
      while (isOpen) {
        const codes = await detector.detect(picture)
        for (const { rawValue } of codes) if (isOpen) listener.current(rawValue)
        await new Promise((resolve) => setTimeout(resolve, LOOK_INTERVAL_MS))
      }
    }
    // A camera that fails leaves its cover: the code can still be typed.
    if (video.current) show(video.current).catch(() => {})
    return () => {
      isOpen = false
      stop(stream)
    }
  }, [])

  return (
    <video
      ref={video}
      muted={true}
      playsInline={true}
      onPlaying={onReady}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  )
}

function stop(stream: MediaStream | undefined) {
  for (const track of stream?.getTracks() ?? []) track.stop()
}

interface CodeDetector {
  detect(picture: HTMLVideoElement): Promise<readonly { rawValue: string }[]>
}

interface CodeDetectorClass {
  new (options: { formats: ['qr_code'] }): CodeDetector
  getSupportedFormats(): Promise<string[]>
}

/** The browser's own code reader, or the one that the game brings along. */
async function createDetector(): Promise<CodeDetector> {
  const Own: CodeDetectorClass | undefined = Reflect.get(window, 'BarcodeDetector')
  const known = (await Own?.getSupportedFormats().catch(() => [])) ?? []
  if (Own && known.includes('qr_code')) return new Own({ formats: ['qr_code'] })
  const { BarcodeDetector, prepareZXingModule } = await import('barcode-detector/ponyfill')
  prepareZXingModule({ overrides: { locateFile: (file: string) => `/${file}` } })
  return new BarcodeDetector({ formats: ['qr_code'] })
}
