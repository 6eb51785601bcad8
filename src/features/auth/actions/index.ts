import { connectSocial } from '@/wallet'

export { resendOtpForIdentifier, sendOtpForMethod } from './one-time-codes'
export {
  requestProfileEmailVerification,
  requestProfilePhoneVerification,
  resendProfileEmailVerification,
  resendProfilePhoneVerification,
  signInWithPasskey,
  verifyProfileEmailOtp,
  verifyProfilePhoneOtp,
  type OtpMethod,
} from '@/wallet'

/** Ends with the provider's page. Whoever has signed in follows by event. */
export const signInWithGoogle = (): Promise<void> => connectSocial('google')
export const signInWithApple = (): Promise<void> => connectSocial('apple')
