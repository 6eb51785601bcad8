import { resendProfilePhoneVerification, sendEmailOtp, sendSmsOtp, type OtpMethod, type SmsOtpPhone } from '@/wallet'

/** The address for "email"; for "phone" the country's ISO code and the national number as typed. */
export type OtpRecipient = { email?: string; country?: string; phone?: string }

const digitsOf = (text: string) => text.replace(/\D/g, '')

// The numbering plans of all countries are large, and only phone numbers need them.
const phoneRules = () => import('@/i18n/phone')

async function toSmsPhoneData(country: string, typed: string): Promise<SmsOtpPhone> {
  const { getCallingCode, parsePhoneNumber } = await phoneRules()
  const parsed = parsePhoneNumber(typed, country)
  const iso = parsed?.country ?? country
  return {
    dialCode: parsed?.countryCallingCode ?? digitsOf(getCallingCode(iso)),
    iso2: iso.toLowerCase(),
    phone: parsed?.nationalNumber ?? digitsOf(typed),
  }
}

/** A recipient that the method cannot reach gets nothing. */
export async function sendOtpForMethod(method: OtpMethod, { email, country, phone }: OtpRecipient): Promise<void> {
  if (method === 'email' && email) await sendEmailOtp(email)
  if (method === 'phone' && country && phone) await sendSmsOtp(await toSmsPhoneData(country, phone))
}

/** Sends a new code, as the first time. The identifier is the address, or "+44 20 7946 0018". */
export async function resendOtpForIdentifier(method: OtpMethod, identifier: string): Promise<void> {
  if (method === 'email') return sendOtpForMethod('email', { email: identifier })
  const parsed = (await phoneRules()).parsePhoneNumber(identifier)
  // Some numbers belong to no country. The service still knows where its last code went.
  if (!parsed?.country) return resendProfilePhoneVerification()
  return sendOtpForMethod('phone', { country: parsed.country, phone: parsed.nationalNumber })
}
