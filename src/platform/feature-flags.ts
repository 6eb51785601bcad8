/** What is built into the app. Nothing changes these while it runs. */

/** Phone numbers are neither used for sign-in nor shown. */
export const PHONE_DISABLED: boolean = true

/** The screen may be captured. */
export const SCREEN_PROTECTION_DISABLED: boolean = true

/** A bank account's details offer a simulated pay-in. */
export const FIAT_SIMULATE_PAYIN_ENABLED: boolean = false

/** Once the wallet has a password of its own, the profile loses what an earlier version kept to check the passcode with. */
export const PASSCODE_PROFILE_HASH_CLEANUP_ENABLED: boolean = false

/** Neither a referral programme nor an access code. */
export const REFERRAL_DISABLED: boolean = false

/** Nobody is invited to the app. */
export const INVITE_FRIENDS_DISABLED: boolean = true

/** People may change their tag. */
export const ULVERA_TAG_CHANGE_ENABLED: boolean = false
