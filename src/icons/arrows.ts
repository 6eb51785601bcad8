/*
 * Builds stroked arrows and chevrons, each from one path. Coordinates and stroke width are in
 * units of the icon's `box`, so a new box needs a new path, while `size` only scales the result.
 */
import { icon, line, muted, tertiary } from './icon'

export const ArrowLeftIcon = icon({ size: 24, tint: () => 'white' }, line('M20 12H4m7-7-7 7 7 7'))

export const ArrowUpRightIcon = icon({ box: 32, size: 32 }, line('M8.25 23.75l15.5-15.5M12 8.25h11.75V20', 2.5))

export const ArrowDownLeftIcon = icon({ box: 20 }, line('M15.125 4.875l-10.25 10.25M4.875 7.375v7.75h7.75', 1.75))

/**
 * Both arrows share one path, so a translucent colour stays even.
 */
export const ArrowsUpDownIcon = icon({ box: 20 }, line('M6.25 3.75v12.5m-3-3 3 3 3-3M13.75 16.25V3.75m-3 3 3-3 3 3', 1.5))

export const SwapIcon = icon({ box: 32, size: 32 }, line('M24.75 11.25H7.25m5-5-5 5 5 5M7.25 20.75h17.5m-5-5 5 5-5 5', 2.5))

export const RefreshIcon = icon({ box: 20 }, line('M3 9a7 7 0 0 1 12-4l2 2M17 3v4h-4M17 11a7 7 0 0 1-12 4l-2-2M3 17v-4h4'))

/**
 * Paler through its tint alone: `icon` passes opacity to filled shapes only, so a caller's
 * `opacity` changes nothing here.
 */
export const TransactionsEmptyIcon = icon({ box: 40, size: 40, tint: muted }, line('M22 8 8.5 21.5M8.5 12.5v9h9M18 32l13.5-13.5M31.5 27.5v-9h-9', 3))

export const ChevronDownIcon = icon({ box: 16, size: 16, tint: tertiary }, line('M4 6l4 4 4-4'))

export const ChevronRightIcon = icon({ box: 16, size: 16, tint: tertiary }, line('M6 4l4 4-4 4'))

export const ChevronUpIcon = icon({ box: 16, size: 16, tint: tertiary }, line('M4 10l4-4 4 4'))
