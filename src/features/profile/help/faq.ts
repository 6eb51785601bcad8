/*
 * Holds the ids of the help questions in the order they are shown.
 */
import { PHONE_DISABLED } from '@/platform/feature-flags'

const ALL = ['passkey', 'fees', 'currency', 'backup', 'tag', 'privacy', 'statements', 'deleteAccount'] as const

export type ProfileFaqId = (typeof ALL)[number]

/** "privacy" is about being found by phone. */
export const profileFaqIds: readonly ProfileFaqId[] = ALL.filter((id) => id !== 'privacy' || !PHONE_DISABLED)

/**
 * Asks the filtered list, so with PHONE_DISABLED 'privacy' is refused here, although the type
 * still contains it.
 */
export const isProfileFaqId = (id: string): id is ProfileFaqId => (profileFaqIds as readonly string[]).includes(id)
