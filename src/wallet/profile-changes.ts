import { resendEmailOtp, resendSmsOtp } from './sign-in'
import { updateDynamicUser, verifyUserUpdateOtp, type UserUpdateResult } from './user-updates'

export const requestProfileEmailVerification = (email: string): Promise<UserUpdateResult> => updateDynamicUser({ email: email.trim() })

export async function requestProfilePhoneVerification(country: string, number: string): Promise<UserUpdateResult> {
  // The numbering plans of all countries are large, and the start of the app can do without them.
  const { toDynamicProfilePhoneFields } = await import('@/i18n/phone')
  return updateDynamicUser(toDynamicProfilePhoneFields(country, number))
}

export const verifyProfileEmailOtp = verifyUserUpdateOtp
export const verifyProfilePhoneOtp = verifyUserUpdateOtp

export const resendProfileEmailVerification = resendEmailOtp
export const resendProfilePhoneVerification = resendSmsOtp
