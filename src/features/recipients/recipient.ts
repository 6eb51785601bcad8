import type { CardNetwork } from '@/money'

type Entry<Kind extends string> = {
  /** Unique in lists. One person has another as a saved contact, among the recent ones and as a search hit. */
  id: string
  kind: Kind
  title: string
  subtitle: string
  /** Of the saved contact behind it. */
  contactId?: string
}

/** Another user of the app. Has either a tag or an address, or, known from a movement alone, neither. */
export type FriendRecipient = Entry<'friend'> & {
  channel: 'crypto' | 'fiat'
  initials: string
  avatarUrl?: string
  /** With "@". The tag pays: whoever bears it when the money leaves gets it. */
  tag?: string
  address?: string
  userId?: string
  phone?: string
}

export type CryptoWalletRecipient = Entry<'cryptoWallet'> & {
  /** A Solana address. */
  address: string
  customName?: string
}

export type BankAccountRecipient = Entry<'bankAccount'> & {
  /** "DE" */
  countryCode: string
  accountLabel: string
  transferMethod: 'ach' | 'bicSwift'
  accountHolderType: 'personal' | 'company'
  /** These details are as typed. All are empty for a saved account: the backend keeps them. */
  accountNumber: string
  achRoutingNumber: string
  sortCode: string
  bicSwift: string
  iban: string
  stateCode: string
  firstName: string
  lastName: string
  /** Also a company's name. */
  fullName: string
  email: string
  /** Of a saved account, as are the following. */
  last4?: string
  /** "bank_sepa", "bank_swift", "bank_us" or "bank_uk" */
  bankSchema?: string
  currency?: string
  hasBic?: boolean
}

/** Of an account that nothing has been typed about. */
export const NO_BANK_DETAILS = {
  transferMethod: 'ach',
  accountHolderType: 'personal',
  accountNumber: '',
  achRoutingNumber: '',
  sortCode: '',
  bicSwift: '',
  iban: '',
  stateCode: '',
  firstName: '',
  lastName: '',
  email: '',
} as const satisfies Partial<BankAccountRecipient>

export type CardRecipient = Entry<'card'> & {
  lastFour: string
  network: NonNullable<CardNetwork>
  /** Of a card typed in, which cannot be funded. */
  cardNumber?: string
  /** Where the person's own card takes money, as are the following. */
  depositAddress?: string
  /** Absent or empty: the usual dollar tokens. */
  fundableTokens?: string[]
  /** In US dollars: what can be taken off the card, and the rest. */
  collateralBalance?: string
  collateralOnHold?: string
}

/** Whom money goes to. */
export type SendRecipient = FriendRecipient | CryptoWalletRecipient | BankAccountRecipient | CardRecipient

/** The way the money takes. It decides about currencies, fields and steps. "cardWithdraw" takes money off the person's card. */
export type SendFlow = 'contactCrypto' | 'contactFiat' | 'cryptoWallet' | 'bankAccount' | 'card' | 'cardWithdraw'

export function resolveSendFlow(recipient: SendRecipient): SendFlow {
  switch (recipient.kind) {
    case 'friend':
      return recipient.channel === 'fiat' ? 'contactFiat' : 'contactCrypto'
    case 'cryptoWallet':
    case 'bankAccount':
    case 'card':
      return recipient.kind
  }
}
