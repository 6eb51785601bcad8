import { resendEmailOtp, resendSmsOtp } from './sign-in'
import { updateDynamicUser, verifyUserUpdateOtp, type UserUpdateResult } from './user-updates'

export const requestProfileEmailVerification = (email: string): Promise<UserUpdateResult> => updateDynamicUser({ email: email.trim() })

export const verifyProfileEmailOtp = verifyUserUpdateOtp
export const verifyProfilePhoneOtp = verifyUserUpdateOtp

export const resendProfileEmailVerification = resendEmailOtp
export const resendProfilePhoneVerification = resendSmsOtp
