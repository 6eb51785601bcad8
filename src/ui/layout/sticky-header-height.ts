/** What the sticky header takes below the upper inset: 12, a row of buttons and 4. */
export const STICKY_HEADER_HEIGHT = 56
