/** Shorter codes are not checked while typing, but the backend may know them. */
export const REFERRAL_CODE_MIN_LENGTH = 5
export const REFERRAL_CODE_MAX_LENGTH = 16

/** Whatever is typed or pasted becomes a code; the rest is dropped. */
export const normalizeReferralCode = (text: string): string =>
  text
    .toUpperCase()
    .replace(/[^A-Z0-9]/g, '')
    .slice(0, REFERRAL_CODE_MAX_LENGTH)

export const isReferralCodeAskable = (code: string): boolean => code.length >= REFERRAL_CODE_MIN_LENGTH
