export type CardReceipt = {
  /** "pending", "completed", "declined", "reversed" or another. */
  status?: string
  card?: { type?: string; last4?: string }
  /** `rawName` as on the statement. */
  merchant?: { name?: string; rawName?: string; categoryCode?: string | number }
  amount?: {
    /** Of the bill. */
    currency?: string
    /** Of the merchant. */
    localCurrency?: string
    /** In cents, unless `localIsWholeUnits`. */
    local?: number
    localIsWholeUnits?: boolean
    /** In cents of the bill's currency. */
    authorized?: number
    billed?: number
  }
  /** Local units for one of the bill's. */
  fxRate?: number
  authorizationMethod?: string
  reference?: { reference?: string; rail?: string }
  /** "authorized", "posted" or another. */
  events?: { status: string; at: string }[]
  refundMethod?: string
  isForcePosted?: boolean
  memo?: string
}

/** Amounts in US cents. */
export type CardTransaction = {
  id: string
  /** A payment repays spends from the collateral; "collateral" moves money between the wallet and the card. */
  type: 'spend' | 'payment' | 'fee' | 'transfer' | 'collateral'
  status: 'pending' | 'completed' | 'declined' | 'reversed'
  /** Signed: what comes in is not negative. */
  amount?: number
  /** In any letter case; absent: "usd". */
  currency?: string
  merchantName?: string
  merchantCategoryCode?: string | number
  /** The address of a picture. */
  merchantIcon?: string
  /** A code of the issuer. */
  declinedReason?: string
  cardLast4?: string
  authorizedAt?: string
  occurredAt?: string
  postedAt?: string
  receipt?: CardReceipt
}

/** How far back one card's transactions are read. */
export const CARD_SPEND_WINDOW_MS = 30 * 24 * 60 * 60 * 1000

const PAGE = 100
const MOST = 1000

/** Empty when nobody knows. */
export const cardTransactionAt = ({ authorizedAt, occurredAt, postedAt }: CardTransaction): string => authorizedAt ?? occurredAt ?? postedAt ?? ''

const timeOf = (transaction: CardTransaction): number => Date.parse(cardTransactionAt(transaction))

/** Reads pages, newest first, until they reach past the window. */
export async function readWindow(readPage: (limit: number, cursor: string | undefined) => Promise<CardTransaction[]>): Promise<CardTransaction[]> {
  const start = Date.now() - CARD_SPEND_WINDOW_MS
  const found = new Map<string, CardTransaction>()
  let cursor: string | undefined
  while (found.size < MOST) {
    const page = await readPage(PAGE, cursor)
    const before = found.size
    for (const transaction of page) if (!found.has(transaction.id)) found.set(transaction.id, transaction)
    const last = page.at(-1)
    if (!last || found.size === before || page.length < PAGE || timeOf(last) < start) break
    cursor = last.id
  }
  return [...found.values()]
}

const byTime = (a: CardTransaction, b: CardTransaction): number => {
  const [first, second] = [cardTransactionAt(a), cardTransactionAt(b)]
  return first < second ? -1 : Number(first > second)
}

const isRepayment = ({ type, status }: CardTransaction): boolean => type === 'payment' && status !== 'declined' && status !== 'reversed'

const size = ({ amount }: CardTransaction): number => Math.abs(amount ?? 0)

/** A repayment settles the oldest pending spend of its amount, and is not shown itself. */
export function mergeCardRepayments(transactions: CardTransaction[]): CardTransaction[] {
  const repayments = transactions.filter(isRepayment).sort(byTime)
  if (!repayments.length) return transactions
  const pending = transactions.filter(({ type, status }) => type === 'spend' && status === 'pending').sort(byTime)
  const settled = new Set<CardTransaction>()
  for (const repayment of repayments) {
    // A time that cannot be read compares as false, and so prevents nothing.
    const spend = pending.find((one) => !settled.has(one) && size(one) === size(repayment) && !(timeOf(one) > timeOf(repayment)))
    if (spend) settled.add(spend)
  }
  return transactions.filter((one) => !isRepayment(one)).map((one) => (settled.has(one) ? { ...one, status: 'completed' } : one))
}
