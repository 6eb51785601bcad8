import type { MovementStatus } from '@/api'
import type { SpendingCategory } from './icons/spending-category'

export type AmountDisplay = 'fiat' | 'token'

/** A token as icons draw it. */
export type TransactionRowToken = {
  /** The currency that a stablecoin stands for, else the symbol. */
  currency: string
  symbol?: string
  countryCode?: string
  logoUrl?: string
}

/** One movement of money as lists show it, wherever it came from. */
export type TransactionRowModel = {
  id: string
  kind: 'send' | 'receive' | 'swap' | 'payment'
  status?: MovementStatus
  /** A word and a blank before the title, in a weaker colour. */
  titlePrefix?: string
  title: string
  subtitle: string
  /** The size alone: direction and sign come from `isPositive`. */
  amount: string
  /** A currency code for "fiat", a symbol for "token". */
  currency: string
  isPositive: boolean
  amountDisplay: AmountDisplay
  /** What an exchange gave, or the tokens behind a value. */
  secondaryAmount?: string
  secondaryCurrency?: string
  /** Only of exchanges. */
  secondaryAmountDisplay?: AmountDisplay
  /** An exchange has the sold and, once known, the bought one. */
  tokens: TransactionRowToken[]
  rail?: 'bank'
  /** To or from the money behind the card. */
  spendingBalanceMove?: 'to' | 'from'
  /** Only of somebody without a name. */
  counterpartyAddress?: string
  counterpartyAvatarUrl?: string
  counterpartyInitials?: string
  memo?: string
  category?: SpendingCategory
  hideAmount?: boolean
}
