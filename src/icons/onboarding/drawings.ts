/*
 * Builds pictures for a field 20 wide, or 18 in one case, nearly all of them filled shapes.
 * Several names, such as `GearIcon` and `UnlockIcon`, also exist in a sibling module with another
 * drawing, so the import path decides which one a screen gets. The holes in the filled shapes are
 * drawn against the direction of the outline, which keeps them empty.
 */
import { icon, line, solid } from '../icon'

/**
 * White is only the starting colour; a colour given by the caller replaces it. The flap and the
 * body are separate shapes with a gap between them.
 */
export const EmailIcon = icon(
  { box: 20, tint: () => 'white' },
  solid('M1 6a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3l-8.2 4.6a1.6 1.6 0 0 1-1.6 0zM1 8l8 4.5a2 2 0 0 0 2 0L19 8v6a3 3 0 0 1-3 3H4a3 3 0 0 1-3-3z'),
)

export const CashIcon = icon({ box: 20 }, solid('M4 4h12a3 3 0 0 1 3 3v6a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3v-6a3 3 0 0 1 3-3zM7 10a3 3 0 1 0 6 0 3 3 0 1 0-6 0zM3.5 10a1 1 0 1 0 2 0 1 1 0 1 0-2 0zM14.5 10a1 1 0 1 0 2 0 1 1 0 1 0-2 0z'))

export const EurIcon = icon({ box: 20 }, solid('M1 10a9 9 0 1 1 18 0 9 9 0 1 1-18 0z'))

/**
 * The square fills its box from edge to edge: 6 of corner, 6 of side and 6 of corner make 18.
 */
export const InvestIcon = icon({ box: 18, size: 18 }, solid('M6 0h6a6 6 0 0 1 6 6v6a6 6 0 0 1-6 6h-6a6 6 0 0 1-6-6v-6a6 6 0 0 1 6-6z'))

export const AiIcon = icon(
  { box: 20 },
  solid('M8 5c.6 4 2 5.9 6.5 7-4.5 1-5.9 2.5-6.5 7-.7-4.5-2-6-6.5-7C6 10.9 7.3 9 8 5zM15.5 1c.3 2 1 3 3.5 3.5-2.5.5-3.2 1.5-3.5 3.5-.3-2-1-3-3.5-3.5 2.5-.5 3.2-1.5 3.5-3.5z'),
)

export const GearIcon = icon({ box: 20 }, solid('M2 10a8 8 0 1 1 16 0 8 8 0 1 1-16 0zM7 10a3 3 0 1 0 6 0 3 3 0 1 0-6 0z'))

export const BrainIcon = icon({ box: 20 }, solid('M5.6 2h.1a3.6 3.6 0 0 1 3.6 3.6v8.8a3.6 3.6 0 0 1-3.6 3.6h-.1a3.6 3.6 0 0 1-3.6-3.6v-8.8a3.6 3.6 0 0 1 3.6-3.6zM14.3 2h.1a3.6 3.6 0 0 1 3.6 3.6v8.8a3.6 3.6 0 0 1-3.6 3.6h-.1a3.6 3.6 0 0 1-3.6-3.6v-8.8a3.6 3.6 0 0 1 3.6-3.6z'))

export const TagIcon = icon({ box: 20 }, solid('M2 3.5A1.5 1.5 0 0 1 3.5 2L9.879 2A1.5 1.5 0 0 1 10.939 2.439L17.439 8.939A1.5 1.5 0 0 1 17.439 11.061L11.061 17.439A1.5 1.5 0 0 1 8.939 17.439L2.439 10.939A1.5 1.5 0 0 1 2 9.879zM4.5 6a1.5 1.5 0 1 0 3 0 1.5 1.5 0 1 0-3 0z'))

/**
 * The right leg of the shackle stops at 7 while the body begins at 9, which makes the lock look
 * open.
 */
export const UnlockIcon = icon({ box: 20 }, solid('M6 9h8a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3h-8a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3zM8.5 14a1.5 1.5 0 1 0 3 0 1.5 1.5 0 1 0-3 0zM5 9V6a5 5 0 0 1 10 0v1h-2V6a3 3 0 0 0-6 0v3z'))

/**
 * Four tiles make the parcel, and the ribbon is the empty space between them, from 9.25 to 10.75
 * across.
 */
export const GiftIcon = icon({ box: 20 }, solid('M2 6h6.25a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1h-6.25a1 1 0 0 1-1-1v-2a1 1 0 0 1 1-1zM11.75 6h6.25a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1h-6.25a1 1 0 0 1-1-1v-2a1 1 0 0 1 1-1zM3 11h5.25a1 1 0 0 1 1 1v6a1 1 0 0 1-1 1h-5.25a1 1 0 0 1-1-1v-6a1 1 0 0 1 1-1zM11.75 11h5.25a1 1 0 0 1 1 1v6a1 1 0 0 1-1 1h-5.25a1 1 0 0 1-1-1v-6a1 1 0 0 1 1-1z'))

export const ArrowsDiagonalsIcon = icon({ box: 20 }, line('M11 4l-7 7M4 6v5h5M9 16l7-7M16 14V9h-5'))

/**
 * This box starts at 10 10, so the coordinates run between 10 and 30 and not from zero.
 */
export const ArrowUpBoldIcon = icon({ box: '10 10 20 20' }, solid('M20 11l7 8h-4v4h-6v-4h-4zM16.75 24.5h6.5a.75 .75 0 0 1 .75 .75a.75 .75 0 0 1-.75 .75h-6.5a.75 .75 0 0 1-.75-.75a.75 .75 0 0 1 .75-.75zM16.75 27.5h6.5a.75 .75 0 0 1 .75 .75a.75 .75 0 0 1-.75 .75h-6.5a.75 .75 0 0 1-.75-.75a.75 .75 0 0 1 .75-.75z'))
