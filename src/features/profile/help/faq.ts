export const profileFaqIds = ['passkey', 'fees', 'currency', 'backup', 'tag', 'privacy', 'statements', 'deleteAccount'] as const

export type ProfileFaqId = (typeof profileFaqIds)[number]

export const isProfileFaqId = (id: string): id is ProfileFaqId => (profileFaqIds as readonly string[]).includes(id)
