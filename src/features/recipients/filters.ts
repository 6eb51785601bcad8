/*
 * Maps where a send began to the filters it offers, tells whether a filter has anybody to show,
 * and searches recipients by text. The source becomes a context and the context picks the filters;
 * each filter except `recent` stands for one section of `RecipientSections`. The lists passed in
 * are read, not changed, and keep their order.
 */
import { foundBy } from '@/i18n'
import { PHONE_DISABLED } from '@/platform/feature-flags'
import type { RecentRecipientGroup, RecipientSections } from './from-contacts'
import type { SendRecipient } from './recipient'

/** What the person wanted to send when they began. */
export type SendSource = 'fiat' | 'crypto'

export type SendRecipientContext = 'general' | SendSource

export type RecipientFilter = 'recent' | 'friends' | 'bankAccounts' | 'cryptoWallets'

export const ALL_RECIPIENT_FILTERS: RecipientFilter[] = ['recent', 'friends', 'bankAccounts', 'cryptoWallets']

export const FILTER_SECTION_MAP = { friends: 'friends', cryptoWallets: 'cryptoWallets', bankAccounts: 'bankAccounts' } as const

export const resolveSendRecipientContext = ({ sendSource }: { sendSource?: SendSource | null }): SendRecipientContext => sendSource ?? 'general'

/**
 * `general` has no entry, so looking it up gives undefined. An empty list would mean something
 * else: no filters at all.
 */
const FILTERS_OF_CONTEXT: Partial<Record<SendRecipientContext, RecipientFilter[]>> = {
  fiat: ['recent', 'friends', 'bankAccounts'],
  crypto: ['recent', 'friends', 'cryptoWallets'],
}

/** None: all of them. */
export const getRecipientFiltersForContext = (context: SendRecipientContext): RecipientFilter[] | undefined => FILTERS_OF_CONTEXT[context]

export const shouldShowBankAccountAction = (_context: SendRecipientContext): boolean => true

const SECTIONS = ['friends', 'cryptoWallets', 'bankAccounts'] as const

/** The latest of each kind among the saved. */
export const getRecentGroupedSections = (sections: RecipientSections, { limitPerSection }: { limitPerSection?: number | null } = {}): RecentRecipientGroup[] =>
  SECTIONS.map((sectionKey) => ({ sectionKey, recipients: lastOf(sections[sectionKey], limitPerSection ?? 2) })).filter(({ recipients }) => recipients.length)

/**
 * Takes from the end, so the newest have to come last. Of three with a count of 2 it starts at 1
 * and keeps the last two. The lower bound matters for short lists: two entries with a count of 3
 * would start at -1 and lose the first.
 */
const lastOf = <T>(list: T[], count: number): T[] => list.slice(Math.max(0, list.length - count))

/**
 * Here `recent` is judged by the saved sections, not by recent dealings, and cards do not count.
 */
export const hasRecipientsForFilter = (sections: RecipientSections, filter: RecipientFilter): boolean =>
  filter === 'recent' ? getRecentGroupedSections(sections).length > 0 : sections[FILTER_SECTION_MAP[filter]].length > 0

function searchedTexts(recipient: SendRecipient): (string | undefined)[] {
  const { title, subtitle } = recipient
  switch (recipient.kind) {
    case 'friend':
      return [title, subtitle, recipient.tag, recipient.address, PHONE_DISABLED ? undefined : recipient.phone]
    case 'cryptoWallet':
      return [title, subtitle, recipient.address]
    case 'card':
      return [title, subtitle, recipient.lastFour, recipient.cardNumber]
    case 'bankAccount':
      return [title, subtitle, recipient.accountLabel]
  }
}

export function filterRecipientsBySearch<T extends SendRecipient>(recipients: readonly T[], query: string): T[] {
  const isFound = foundBy(query.trim().replace(/^@+/, ''))
  return recipients.filter((recipient) => isFound(...searchedTexts(recipient)))
}
