export { KycCountryUnsupportedScreen } from './KycCountryUnsupportedScreen'
export { KycResidencyScreen } from './KycResidencyScreen'
