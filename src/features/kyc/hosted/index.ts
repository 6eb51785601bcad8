export { HostedVerificationView } from './HostedVerificationView'
export { KycRainHostedScreen } from './KycRainHostedScreen'
