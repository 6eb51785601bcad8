export { HostedVerificationView } from './HostedVerificationView'
export { KycRainHostedScreen } from './KycRainHostedScreen'
export { askForCamera, useCameraQuestion } from './use-camera-question'
