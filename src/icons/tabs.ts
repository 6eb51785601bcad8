import { icon, line } from './icon'

export const TabHomeIcon = icon({}, line('M3 10.5 12 3l9 7.5V18a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3zM9 21v-5a3 3 0 0 1 6 0v5'))

/** A piggy bank: the earn tab, and savings. */
export const TabEarnIcon = icon(
  {},
  line('M11 5h4c1 0 2-2 4-2v4c.8.8 1.3 1.6 1.6 2.5H22v5h-2c-.6 1-1.4 1.8-2 2.3V21h-4v-2h-4v2H6v-4a7 7 0 0 1-3-5c0-4 3.5-7 8-7zM10 9h4M16.5 11v.01'),
)

/** A rising line: the invest tab, and investments. */
export const TabInvestIcon = icon({}, line('M3 17l6-6 4 4 8-8M15 7h6v6'))

export const TabMoreIcon = icon({}, line('M4.5 3h3a1.5 1.5 0 0 1 1.5 1.5v3a1.5 1.5 0 0 1-1.5 1.5h-3a1.5 1.5 0 0 1-1.5-1.5v-3a1.5 1.5 0 0 1 1.5-1.5zM16.5 3h3a1.5 1.5 0 0 1 1.5 1.5v3a1.5 1.5 0 0 1-1.5 1.5h-3a1.5 1.5 0 0 1-1.5-1.5v-3a1.5 1.5 0 0 1 1.5-1.5zM4.5 15h3a1.5 1.5 0 0 1 1.5 1.5v3a1.5 1.5 0 0 1-1.5 1.5h-3a1.5 1.5 0 0 1-1.5-1.5v-3a1.5 1.5 0 0 1 1.5-1.5zM16.5 15h3a1.5 1.5 0 0 1 1.5 1.5v3a1.5 1.5 0 0 1-1.5 1.5h-3a1.5 1.5 0 0 1-1.5-1.5v-3a1.5 1.5 0 0 1 1.5-1.5z'))
