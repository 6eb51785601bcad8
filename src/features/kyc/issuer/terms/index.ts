export { KycTermsScreen } from './KycTermsScreen'
