/** The outlines of our own logo, for everything that draws it: icons, the start animation, printed receipts. */

/** The emblem alone, in a square of 24. */
export const EMBLEM = 'M2 3.5 9 8v3a3 3 0 0 0 6 0V8l7-4.5V11a10 9.5 0 0 1-20 0z'

/** The emblem cut out of a rounded square of 20. */
export const BADGE = 'M6 0h8a6 6 0 0 1 6 6v8a6 6 0 0 1-6 6h-8a6 6 0 0 1-6-6v-8a6 6 0 0 1 6-6z'

/** The name in lower-case letters, beside the badge in a field 91 wide and 20 high. */
export const NAME = 'M30 6h57a4 4 0 0 1 4 4a4 4 0 0 1-4 4h-57a4 4 0 0 1-4-4a4 4 0 0 1 4-4z'
