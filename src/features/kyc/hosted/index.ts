export { HostedLoader } from './HostedLoader'
export { HostedFrame, HostedVerificationView } from './HostedVerificationView'
