export { DueKycHostedScreen } from './DueKycHostedScreen'
