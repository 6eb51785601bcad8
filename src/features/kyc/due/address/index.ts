export { KycAddressStep } from './KycAddressStep'
