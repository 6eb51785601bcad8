export { KycAgreementsScreen } from './KycAgreementsScreen'
