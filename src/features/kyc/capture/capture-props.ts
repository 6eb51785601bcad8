import type { CaptureShape } from './frame-shapes'

export type KycCameraCaptureProps = {
  title: string
  /** Below the frame, while a document is searched for. */
  hint: string
  shape: CaptureShape
  allowGallery: boolean
  allowPdf: boolean
  onBack?: () => void
  onContinueLater?: () => void
  /** Hands over a file in the cache, which the caller deletes with `discardCapture` once it is sent or given up. */
  onCapture: (uri: string, mimeType: string) => void
}
