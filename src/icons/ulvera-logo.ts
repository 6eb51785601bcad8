/** The outlines of our own logo, for everything that draws it: icons, the start animation, printed receipts. */

/** The emblem alone, in a square of 24. */
export const EMBLEM = 'M2 4.7a1.2 1.2 0 0 1 1.9-1L8.4 7A1.5 1.5 0 0 1 9 8.2V11a3 3 0 0 0 6 0V8.2A1.5 1.5 0 0 1 15.6 7L20.1 3.7a1.2 1.2 0 0 1 1.9 1V10.8a10 10 0 0 1-20 0z'

/** The emblem cut out of a rounded square of 20. */
export const BADGE =
  'M6 0a6 6 0 0 0-6 6v8a6 6 0 0 0 6 6h8a6 6 0 0 0 6-6v-8a6 6 0 0 0-6-6h-8zM4 5.62a.72 .72 0 0 1 1.14-.6L7.84 7A.9 .9 0 0 1 8.2 7.72V9.4a1.8 1.8 0 0 0 3.6 0V7.72A.9 .9 0 0 1 12.16 7L14.86 5.02a.72 .72 0 0 1 1.14 .6V9.28a6 6 0 0 1-12 0z'

/** The name in lower-case letters, beside the badge in a field 91 wide and 20 high. */
export const NAME =
  'M27.3 4.25h2.5v6.25a2.75 2.75 0 0 0 5.5 0V4.25h2.5v6.25a5.25 5.25 0 0 1-10.5 0zM41 .5h2.5V15.75h-2.5zM45.5 4.25h2.75l2.5 7.75 2.5-7.75h2.75l-3.95 11.5h-2.6zM68.8 11.05H60.07A3.25 3.25 0 0 0 65.71 12L67.68 13.54A5.75 5.75 0 1 1 68.8 11.05zM60.07 8.95H66.23A3.25 3.25 0 0 0 60.07 8.95zM71.6 4.25h2.5v1.7c.8-1.2 2.1-1.85 3.8-1.85v2.6c-2.4 0-3.8 1.3-3.8 3.7v5.35h-2.5zM88.5 4.25h2.5V15.75H88.5V14.74A5.75 5.75 0 1 1 88.5 5.26zM82 10a3.25 3.25 0 1 0 6.5 0 3.25 3.25 0 1 0-6.5 0z'
