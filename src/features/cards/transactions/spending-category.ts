/*
 * Sorts merchant category codes into spending categories and gives each category its label key. A
 * code is looked up by itself first, then in broad ranges, and ends as "other" if neither knows
 * it.
 */
import type { SpendingCategory } from '@/features/movements'
import type { TextKey } from '@/i18n'

/** Merchant category codes (ISO 18245) that have a category of their own. */
const CODES: Record<SpendingCategory, string> = {
  cafes: '5462 5811 5812 5813 5814',
  grocery: '5297 5300 5411 5412 5422 5441 5451 5499 5921',
  transport: '4111 4112 4121 4131 4457 4468 4784 4789 5511 5521 5531 5532 5533 5541 5542 5552 5571 5599 5983 7512 7523 7531 7534 7535 7538 7542 7549',
  shopping: '',
  entertainment: '5815 5816 5817 5818 7829 7832 7841 7911 7922 7929 7932 7933 7991 7993 7994 7996 7998 7999',
  health: '4119 5047 5122 5292 5295 5912 5975 5976 7297 7298 8049 8050 8062 8071',
  travel: '4411 4511 4582 4722 4723 7011 7012 7032 7033',
  bills: '4812 4813 4814 4815 4816 4821 4899 4900',
  sport: '5655 5940 5941 7941 7992 7997',
  education: '8211 8220 8241 8244 8249 8299',
  government: '9211 9222 9223 9311 9399 9402 9405',
  charity: '8398 8641 8651 8661 8675 8699',
  atm: '4829 6010 6011 6012 6051 6540',
  other: '',
}

const CATEGORIES = Object.keys(CODES) as SpendingCategory[]

/**
 * The keys are numbers, so 5812 and "5812" find the same entry.
 */
const byCode = new Map(CATEGORIES.flatMap((category) => CODES[category].split(' ').map((code) => [Number(code), category] as const)))

/** For all other codes, from the first to the last of a range. */
const RANGES: [number, number, SpendingCategory][] = [
  [3000, 3299, 'travel'],
  [3300, 3499, 'transport'],
  [3500, 3999, 'travel'],
  [8000, 8099, 'health'],
  [8200, 8299, 'education'],
  [9000, 9999, 'government'],
  [5000, 5999, 'shopping'],
]

/**
 * Built from the same table, so each category has a key, such as "cards.category.cafes".
 */
export const CARD_CATEGORY_LABEL_KEYS = Object.fromEntries(CATEGORIES.map((category) => [category, `cards.category.${category}`])) as Record<SpendingCategory, TextKey>

export function cardTransactionCategory(code: string | number | null | undefined): SpendingCategory {
  // A missing code becomes 0 and one that is no number NaN; both end as "other".
  const number = Number(code ?? 0)
  if (!number) return 'other'
  // Single codes must win over ranges: 5812 is "cafes" although it lies within 5000 to 5999, while
  // 5999 has no entry and falls to "shopping". Both ends of a range belong to it, so 3299 is
  // "travel" and 3300 "transport".
  return byCode.get(number) ?? RANGES.find(([from, to]) => number >= from && number <= to)?.[2] ?? 'other'
}
