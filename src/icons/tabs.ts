/*
 * Strokes the pictures of the tab bar with default options, so they share one size and one colour
 * until the caller passes others.
 */
import { icon, line } from './icon'

/**
 * The doorway is left open at the bottom, where the floor line at 21 already closes it.
 */
export const TabHomeIcon = icon({}, line('M3 10.5 12 3l9 7.5V18a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3zM9 21v-5a3 3 0 0 1 6 0v5'))

/** A piggy bank: the earn tab, and savings. */
export const TabEarnIcon = icon(
  {},
  line(
    'M18 4v3.6c.9.8 1.5 1.7 1.9 2.7h.1a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1h-.6c-.5 1-1.3 1.8-2.4 2.5V19a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1v-.5h-3v.5a1 1 0 0 1-1 1H7a1 1 0 0 1-1-1v-1.7c-1.9-1.3-3-3.1-3-5.3 0-4 3.4-6.5 7.5-6.5H14c1-.9 2.3-1.5 4-1.5zM9.5 9.5H13M16 11.5v.01',
  ),
)

/** A rising line: the invest tab, and investments. */
export const TabInvestIcon = icon({}, line('M3 3v15a3 3 0 0 0 3 3h15M8 15.5l3.5-4 3 3L20.5 7.5M15.5 7h5.5v5.5'))

/**
 * Four tiles, 6 wide and 6 apart: 3 to 9, then 15 to 21, in both directions.
 */
export const TabMoreIcon = icon(
  {},
  line(
    'M4.5 3h3a1.5 1.5 0 0 1 1.5 1.5v3a1.5 1.5 0 0 1-1.5 1.5h-3a1.5 1.5 0 0 1-1.5-1.5v-3a1.5 1.5 0 0 1 1.5-1.5zM16.5 3h3a1.5 1.5 0 0 1 1.5 1.5v3a1.5 1.5 0 0 1-1.5 1.5h-3a1.5 1.5 0 0 1-1.5-1.5v-3a1.5 1.5 0 0 1 1.5-1.5zM4.5 15h3a1.5 1.5 0 0 1 1.5 1.5v3a1.5 1.5 0 0 1-1.5 1.5h-3a1.5 1.5 0 0 1-1.5-1.5v-3a1.5 1.5 0 0 1 1.5-1.5zM16.5 15h3a1.5 1.5 0 0 1 1.5 1.5v3a1.5 1.5 0 0 1-1.5 1.5h-3a1.5 1.5 0 0 1-1.5-1.5v-3a1.5 1.5 0 0 1 1.5-1.5z',
  ),
)
