export { NetworkFeeInfoButton } from './NetworkFeeInfoButton'
export { useGasConsent, type GasConsent } from './use-gas-consent'
