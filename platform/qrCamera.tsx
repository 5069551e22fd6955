import { Camera, CameraView } from 'expo-camera'
import { Linking, StyleSheet } from 'react-native'

export interface CameraAccess {
  readonly granted: boolean
  /** Whether the system may still ask the player. */
  readonly canAskAgain: boolean
}

export interface QrCameraProps {
  /** The camera's picture is showing. */
  onReady: () => void
  /** Called again and again while a code is in view. */
  onCode: (text: string) => void
}

/** Where there is no camera, or none that may be used, nobody offers to scan. */
export const isCameraAvailable = () => true

export const getCameraAccess = (): Promise<CameraAccess> => Camera.getCameraPermissionsAsync()

export const requestCameraAccess = (): Promise<CameraAccess> =>
  Camera.requestCameraPermissionsAsync()

export const canOpenAppSettings = true

export function openAppSettings() {
  // Some phones have no such page.
  Linking.openSettings().catch(() => {})
}

/** Shows what the camera sees and reads QR codes in it. */
export function QrCamera({ onReady, onCode }: QrCameraProps) {
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      autofocus="on"
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onCameraReady={onReady}
      onBarcodeScanned={({ data }) => onCode(data)}
    />
  )
}
