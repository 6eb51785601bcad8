/*
 * Builds a fixed card history of 130 transactions without ids or cards. The special cases are
 * dealt out one at a time to every third place, and everyday spends, made by cycling through the
 * merchants, fill the rest. Ages are computed from the place in the list, so the order of both
 * lists shows in the result. No randomness is involved: each call returns the same values in fresh
 * objects.
 */
import type { CardTransaction } from './areas/card-transactions'

const DAY = 86_400_000

/** A transaction before it has an id and a card. `ago` in milliseconds; without it nobody knows the time. */
type CardSample = Omit<CardTransaction, 'id' | 'card' | 'authorizedAt' | 'occurredAt' | 'postedAt'> & { ago?: number }

type Merchant = Pick<CardTransaction, 'merchantName' | 'merchantCategoryCode' | 'merchantIcon'>

/**
 * The category code varies on purpose of the data: mostly a string, once a number, once absent.
 */
const MERCHANTS: Merchant[] = [
  { merchantName: 'Cafe Luz', merchantCategoryCode: '5812' },
  { merchantName: 'Corner Market', merchantCategoryCode: '5411' },
  { merchantName: 'Northline Trains', merchantCategoryCode: '4112' },
  { merchantName: 'The Odd Shop', merchantCategoryCode: 5999 },
  { merchantName: 'Meridian Air', merchantCategoryCode: '3005' },
  { merchantName: 'City Pharmacy', merchantCategoryCode: '5912' },
  { merchantName: 'Somebody' },
  { merchantName: 'Rialto Cinema', merchantCategoryCode: '7832' },
  { merchantName: 'Fuel & Go', merchantCategoryCode: '5541' },
  { merchantName: 'Paper Lantern Books', merchantCategoryCode: '5942' },
]

/**
 * Whatever is in `more` wins over the defaults, even an explicit undefined: that is how a sample
 * loses its merchant name or category code.
 */
const spend = (merchantName: string, amount: number, more: Partial<CardSample> = {}): CardSample => ({
  type: 'spend',
  status: 'completed',
  amount,
  currency: 'usd',
  merchantName,
  merchantCategoryCode: '5812',
  ...more,
})

const declined = (declinedReason?: string) => spend('Harbour Grill', 8400, { status: 'declined', declinedReason })

/** One of every kind, newest first. */
const SPECIAL: CardSample[] = [
  spend('Harbour Grill', 2050, { status: 'pending' }),
  { type: 'payment', status: 'completed', amount: -1000, currency: 'usd' },
  spend('Corner Market', 1000, { status: 'pending', merchantCategoryCode: '5411' }),
  { type: 'collateral', status: 'completed', amount: 5000, currency: 'usdc' },
  declined('insufficient_funds'),
  declined('Card-Locked'),
  declined('merchant_on_the_moon'),
  declined(),
  spend('Paper Lantern Books', 1899, { status: 'reversed', merchantCategoryCode: '5942', receipt: { refundMethod: 'Original payment method' } }),
  spend('', 6000, { merchantName: undefined, merchantCategoryCode: '6011' }),
  { type: 'fee', status: 'completed', amount: 150, currency: 'usd' },
  { type: 'transfer', status: 'completed', amount: 100, currency: 'usd' },
  { type: 'transfer', status: 'completed', amount: -100, currency: 'usd' },
  { type: 'collateral', status: 'completed', amount: -5000, currency: 'usd' },
  { type: 'collateral', status: 'pending', currency: 'usd' },
  spend('Cafe Luz', 1390, {
    receipt: {
      merchant: { name: 'Cafe Luz', rawName: 'LUZ CAFE 0042 LISBOA', categoryCode: '5812' },
      amount: { currency: 'usd', localCurrency: 'eur', local: 1287, authorized: 1400, billed: 1390 },
      fxRate: 0.9259,
    },
  }),
  spend('Sakura Noodles', 990, {
    receipt: { amount: { currency: 'usd', localCurrency: 'jpy', local: 1500, localIsWholeUnits: true, authorized: 990, billed: 990 }, fxRate: 151.5152 },
  }),
  spend('Fuel & Go', 4210, { merchantCategoryCode: '5541', receipt: { isForcePosted: true } }),
  spend('The Odd Shop', 700, { merchantCategoryCode: 5999, receipt: { memo: 'Second half of the order' } }),
  spend('Rialto Cinema', 2400, { merchantCategoryCode: '7832', isReceiptListed: true }),
  spend('Somebody', 1234, { merchantCategoryCode: undefined, ago: undefined }),
]

const ALL = 130
/** More than one page of them lies within the last 30 days. */
const RECENT = 115

/** Newest first; the special ones stand among everyday spends. */
export function cardSamples(): CardSample[] {
  // shift() below empties this list, so it has to be a copy; otherwise a second call would find no
  // special ones left.
  const special = structuredClone(SPECIAL)
  return Array.from({ length: ALL }, (_, n) => {
    // The first is about 75 minutes old and number 114 just under 30 days. From 115 on they lie 24
    // days apart: 30, 54 and so on up to 366 days.
    const ago = n < RECENT ? ((n + 0.2) / RECENT) * 30 * DAY : (30 + (n - RECENT) * 24) * DAY
    // The 21 special ones take the places 0, 3, 6 up to 60; after that shift() gives undefined and
    // every place gets an everyday spend.
    const next = n % 3 === 0 ? special.shift() : undefined
    // Tests for the key and not its value: the last special one has `ago` set to undefined and
    // must keep its unknown time.
    if (next) return 'ago' in next ? next : { ...next, ago }
    const merchant = MERCHANTS[n % MERCHANTS.length]!
    // Amounts run from 250 to at most 9249: n = 1 gives 983, n = 13 gives 779. A merchant without
    // a code would otherwise inherit the 5812 that spend() fills in.
    return { ...spend('', 250 + ((n * 733) % 9000)), ...merchant, ...(merchant.merchantCategoryCode === undefined && { merchantCategoryCode: undefined }), ago }
  })
}
