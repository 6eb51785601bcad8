export { KycDobScreen } from './KycDobScreen'
export { KycNameScreen } from './KycNameScreen'
export { KycNationalIdScreen } from './KycNationalIdScreen'
export { KycPhoneScreen } from './KycPhoneScreen'
