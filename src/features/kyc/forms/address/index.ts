export { KycAddressFormScreen } from './KycAddressFormScreen'
