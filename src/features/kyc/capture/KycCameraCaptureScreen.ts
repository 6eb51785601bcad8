/*
 * Picks the page for capturing, camera or upload, and loads only the code it needs.
 */
import { lazy } from 'react'
import { logWarning } from '@/platform/log'
import { isRealDevice } from '@/platform/real-device'
import { discardLeftCaptures } from './captured-file'

const upload = () => import('./KycCaptureUploadScreen').then(({ KycCaptureUploadScreen }) => KycCaptureUploadScreen)
const camera = () => import('./CameraCaptureScreen').then(({ CameraCaptureScreen }) => CameraCaptureScreen)

/** Decided once, at the first capture, which is also when its code loads. */
export const KycCameraCaptureScreen = lazy(async () => {
  // Has to come before the first capture, or it would delete fresh files too.
  discardLeftCaptures()
  if (!isRealDevice()) return { default: await upload() }
  // Camera code that fails to load leads to the upload page instead of breaking the flow.
  const screen = await camera().catch((error) => {
    logWarning('[kyc] no camera', error)
    return upload()
  })
  return { default: screen }
})
