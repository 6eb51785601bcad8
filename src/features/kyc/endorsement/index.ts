export { KycEndorsementScreen } from './KycEndorsementScreen'
