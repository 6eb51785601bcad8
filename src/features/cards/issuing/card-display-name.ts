import type { UserMe } from '@/api'

const EMBOSSED_LENGTH = 26

/** What a card can carry: accents go, and so does everything in another script. */
const embossable = (name?: string | null): string =>
  (name ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]|[^A-Za-z0-9 .-]/g, '')
    .replace(/\s+/g, ' ')
    .trim()

const together = (...names: string[]): string => names.filter(Boolean).join(' ').toUpperCase()

/** The name to emboss on a card, or none. The identity check's own comes first. */
export function cardDisplayName(user?: Pick<UserMe, 'firstName' | 'lastName' | 'kycProfile'> | null): string | undefined {
  const { firstName, lastName } = (user?.kycProfile?.firstName || user?.kycProfile?.lastName ? user.kycProfile : user) ?? {}
  const [first, last] = [embossable(firstName), embossable(lastName)]
  const full = together(first, last)
  if (full.length <= EMBOSSED_LENGTH) return full || undefined
  return together(first && `${first[0]}.`, last)
    .slice(0, EMBOSSED_LENGTH)
    .trimEnd()
}
