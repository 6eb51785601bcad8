/*
 * Builds filled pictures for empty states, faint by default, and a small solid bank icon from the
 * same shape as its large one.
 */
import { icon, solid } from './icon'

/**
 * Setting `opacity` at all is what lets callers override it; without it `icon` ignores theirs.
 */
const faded = { box: 56, size: 56, opacity: 0.2 }

const bankBuilding = solid(
  'M26.52 6.53A2.8 2.8 0 0 1 29.48 6.53L42.12 14.43A2.8 2.8 0 0 1 40.64 19.6L15.36 19.6A2.8 2.8 0 0 1 13.88 14.43zM11.2 22.4h5.6v16.8h-5.6v-16.8zM25.2 22.4h5.6v16.8h-5.6v-16.8zM39.2 22.4h5.6v16.8h-5.6v-16.8zM7.6 42h40.8a2 2 0 0 1 2 2v1.6a2 2 0 0 1-2 2h-40.8a2 2 0 0 1-2-2v-1.6a2 2 0 0 1 2-2z',
)

export const BankBuildingIcon = icon({ box: 56, size: 20, opacity: 1 }, bankBuilding)

export const BankAccountEmptyIcon = icon(faded, bankBuilding)

export const CardEmptyIcon = icon(faded, solid('M6 20v-2a7 7 0 0 1 7-7h30a7 7 0 0 1 7 7v2zM6 26h44v12a7 7 0 0 1-7 7H13a7 7 0 0 1-7-7z'))

export const FriendsEmptyIcon = icon(
  faded,
  solid(
    'M12 17a9 9 0 1 1 18 0 9 9 0 1 1-18 0zM4 44a17 15 0 0 1 34 0 3 3 0 0 1-3 3H7a3 3 0 0 1-3-3zM32 19a7 7 0 1 1 14 0 7 7 0 1 1-14 0zM35 29.9c9.5-.9 17 5.6 17 14.1a3 3 0 0 1-3 3h-7.4c.3-.9.4-1.9.4-3 0-5.9-2.7-10.9-7-14.1z',
  ),
)

/**
 * The closing circle runs against the direction of the body around it, so SVG's default nonzero
 * fill rule leaves it as a hole.
 */
export const WalletEmptyIcon = icon(
  faded,
  solid('M12 14a6 6 0 0 1 6-6h20a6 6 0 0 1 6 6zM6 24a6 6 0 0 1 6-6h32a6 6 0 0 1 6 6v18a6 6 0 0 1-6 6H12a6 6 0 0 1-6-6zM37 33a4 4 0 1 0 8 0 4 4 0 1 0-8 0z'),
)
