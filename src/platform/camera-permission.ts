import { VisionCamera } from 'react-native-vision-camera'

/** "askAgain": refused, but the system would put the question once more. "refused": only its settings can change that. */
export type CameraPermission = 'ask' | 'askAgain' | 'granted' | 'refused'

let hasRefused = false

export function cameraPermission(): CameraPermission {
  const status = VisionCamera.cameraPermissionStatus
  if (status === 'authorized') return 'granted'
  if (status !== 'not-determined') return 'refused'
  return hasRefused ? 'askAgain' : 'ask'
}

export async function requestCameraPermission(): Promise<CameraPermission> {
  hasRefused = !(await VisionCamera.requestCameraPermission())
  return cameraPermission()
}
