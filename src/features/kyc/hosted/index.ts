export { HostedVerificationView } from './HostedVerificationView'
export { KycRainHostedScreen } from './KycRainHostedScreen'
export { useCameraQuestion } from './use-camera-question'
