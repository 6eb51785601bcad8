export type { KycCameraCaptureProps } from './capture-props'
export { discardCapture } from './captured-file'
export { KycCameraCaptureScreen } from './KycCameraCaptureScreen'
export { KycCameraDeniedScreen } from './KycCameraDeniedScreen'
