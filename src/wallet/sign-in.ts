/*
 * Signs a person in by one-time code or social provider, and out again. Sending, checking and
 * connecting go through callToSignIn, while resending and signing out go through callDynamic. A
 * code has to be sent before it can be resent or checked, since those steps name no address or
 * number.
 */
import type { SmsPhone } from '@/platform/wallet-service'
import { callDynamic } from './call-dynamic'
import { callToSignIn } from './call-to-sign-in'
import { dynamicClient } from './client'
import { completeSignIn } from './signed-in-user'

/** The way a one-time code takes. */
export type OtpMethod = 'email' | 'phone'

/** The calling code's digits, the country in lower case, and the national number's digits. */
export type SmsOtpPhone = SmsPhone

const { auth } = dynamicClient

export async function sendEmailOtp(email: string): Promise<void> {
  await callToSignIn('sendEmailOtp', () => auth.email.sendOTP(email))
}

export async function sendSmsOtp(phone: SmsOtpPhone): Promise<void> {
  await callToSignIn('sendSmsOtp', () => auth.sms.sendOTP(phone))
}

export async function resendEmailOtp(): Promise<void> {
  await callDynamic('resendEmailOtp', () => auth.email.resendOTP())
}

export async function resendSmsOtp(): Promise<void> {
  await callDynamic('resendSmsOtp', () => auth.sms.resendOTP())
}

export const resendOtpForMethod = (method: OtpMethod): Promise<void> => (method === 'email' ? resendEmailOtp() : resendSmsOtp())

export async function verifyOtpForMethod(method: OtpMethod, code: string): Promise<void> {
  // A refused code throws here, so completeSignIn runs after an accepted one alone. Waiting for it
  // lets the caller go on when the person has had time to arrive, and not just the token.
  if (method === 'email') await callToSignIn('verifyEmailOtp', () => auth.email.verifyOTP(code))
  else await callToSignIn('verifySmsOtp', () => auth.sms.verifyOTP(code))
  await completeSignIn()
}

/** Ends with the provider's page. Token and person follow by event. */
export async function connectSocial(provider: 'apple' | 'google'): Promise<void> {
  await callToSignIn('connectSocial', () => auth.social.connect({ provider }))
}

/**
 * Does not call markOwnLogout; whoever wants this sign-out kept out of the telemetry calls that
 * first.
 */
export async function logoutDynamic(): Promise<void> {
  await callDynamic('logout', () => auth.logout())
}
