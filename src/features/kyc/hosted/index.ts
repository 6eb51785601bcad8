export { HostedVerificationView } from './HostedVerificationView'
export { KycRainHostedScreen } from './KycRainHostedScreen'
export { hearsPage, pageScript } from './page-script'
