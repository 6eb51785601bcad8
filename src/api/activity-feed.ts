import { replaceEqualDeep } from '@tanstack/react-query'
import { add, toMoney } from '@/money'
import { logWarning } from '@/platform/log'
import type { SwapOrder } from './swap'

const MOVEMENT_TYPES = [
  'on_ramp',
  'off_ramp',
  'p2p_send',
  'p2p_receive',
  'deposit',
  'withdrawal',
  'referral_reward',
  'collateral_withdrawal',
  'collateral_deposit',
  'swap',
] as const

export type MovementType = (typeof MOVEMENT_TYPES)[number]

export type MovementStatus = 'pending' | 'processing' | 'completed' | 'failed' | 'refunded'

/** How money moved over a bank rail. Amounts are decimal texts; `…Bps` are hundredths of a percent. */
export type FiatReceipt = {
  /** Pay-in: what was paid, and the fee in the same currency. */
  currencyIn?: string
  sourceAmount?: string
  fee?: string
  /** Payout: what the bank account receives. */
  payoutCurrency?: string
  payoutAmount?: string
  /** The whole fee; newer receipts tell its two parts instead. */
  feeInToken?: string
  fixedFeeInToken?: string
  spreadFeeInToken?: string
  spreadFeeBps?: number
  /** 1 or absent: nothing was converted. */
  fxRate?: number
  fxMarkupBps?: number
  /** The older name of `fxMarkupBps`. */
  ulveraSpreadMarkupBps?: number
  /** "no_fx": neither exchange fee nor rate is shown. */
  markupWaiver?: string
  recipient?: { country?: string; iban?: string; accountNumber?: string }
  /** The kind of bank account, such as "bank_uk". */
  schema?: string
  /** Within the schema, such as "fedwire". */
  rail?: string
  /** Marks a move to or from the card. */
  collateralAddress?: string
}

export type TransactionHistoryItem = {
  /** Shared by all lists that tell of the same movement. Two bank movements may carry one, so a row's key needs more. */
  id: string
  type: MovementType
  status: MovementStatus
  /** Unsigned, in whole tokens. */
  amount: string
  token: string
  /** All times have one form, so they sort as text. Empty if the backend does not tell it: such a movement comes last. */
  createdAt: string
  memo?: string
  counterpartyAddress?: string
  counterpartyFirstName?: string
  counterpartyLastName?: string
  counterpartyUsername?: string
  counterpartyAvatarUrl?: string
  /** "receive:…" on some incoming entries. */
  txSignature?: string
  fiatRail?: boolean
  receipt?: FiatReceipt
  /** Of exchanges; the fee in the sold token. */
  metadata?: { toToken: string; toAmount: string; fee: string }
}

export type FiatTransaction = Pick<TransactionHistoryItem, 'id' | 'status' | 'amount' | 'token' | 'createdAt' | 'receipt'> & {
  /** A `MovementType`, or one that this version does not know. */
  type: string
}

const isMovementType = (type: string): type is MovementType => (MOVEMENT_TYPES as readonly string[]).includes(type)

function movementType({ type, id }: FiatTransaction): MovementType {
  if (isMovementType(type)) return type
  logWarning('[history] unknown fiat transaction type', type, id)
  return 'withdrawal'
}

const WITHOUT_BANK: Partial<Record<MovementType, MovementType>> = { on_ramp: 'deposit', off_ramp: 'withdrawal' }

export function fiatToHistoryItem(transaction: FiatTransaction): TransactionHistoryItem {
  const { id, status, amount, token, createdAt, receipt } = transaction
  const type = movementType(transaction)
  const item = { id, status, amount, token, createdAt }
  return receipt ? { ...item, type, receipt, fiatRail: true } : { ...item, type: WITHOUT_BANK[type] ?? type }
}

/** Rows of the chain take the receipt of their bank movement; movements that the chain does not know follow after them. */
export function mergeFiatRows(chain: TransactionHistoryItem[], fiat: FiatTransaction[]): TransactionHistoryItem[] {
  const fiatById = new Map(fiat.map((row) => [row.id, row]))
  const onChain = new Set(chain.map(({ id }) => id))
  const withReceipts = chain.map((row) => {
    const twin = fiatById.get(row.id)
    const receipt = twin && (row.receipt ?? twin.receipt)
    return receipt ? { ...row, receipt, fiatRail: true } : row
  })
  return [...withReceipts, ...fiat.filter(({ id }) => !onChain.has(id)).map(fiatToHistoryItem)]
}

/** Exchanges learn from their orders what came out of them. */
export function mergeSwapOrders(rows: TransactionHistoryItem[], orders: SwapOrder[]): TransactionHistoryItem[] {
  const orderOf = new Map(orders.map((order) => [order.transactionId, order]))
  return rows.map((row) => {
    const order = row.type === 'swap' && !row.metadata && orderOf.get(row.id)
    if (!order) return row
    const { toToken, toAmount, fees } = order
    return { ...row, metadata: { toToken, toAmount, fee: toMoney(add(fees.platformToken, fees.providerToken)) } }
  })
}

/** What has not changed stays the same record, wherever it stands now. The cache compares lists place by place, and a new movement moves all others. */
export function withKnownRecords(before: readonly TransactionHistoryItem[], now: TransactionHistoryItem[]): TransactionHistoryItem[] {
  const known = new Map<string, TransactionHistoryItem[]>()
  for (const record of before) known.set(record.id, [...(known.get(record.id) ?? []), record])
  return now.map((row) => known.get(row.id)?.find((record) => replaceEqualDeep(record, row) === record) ?? row)
}
