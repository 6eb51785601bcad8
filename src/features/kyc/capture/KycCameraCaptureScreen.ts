import { lazy } from 'react'

/** Decided once, at the first capture, which is also when its code loads. */
export const KycCameraCaptureScreen = lazy(async () => ({ default: (await import('./KycCaptureUploadScreen')).KycCaptureUploadScreen }))
