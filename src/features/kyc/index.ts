export { resolveKycReturnTo } from './return-to'
export { useKycStore } from './issuer/kyc-store'
export { getFirstKycStep, isKycStep, type KycStep } from './issuer/steps'
