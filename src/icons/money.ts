/*
 * Builds the pictures for money and payments once, when the module loads. The stroked ones take
 * empty options and keep their coordinates within 24. The two solid charts are drawn on a field of
 * 20 and say so with `box`.
 */
import { icon, line, solid } from './icon'

export const BankIcon = icon({}, line('M12 3L21 9L3 9zM5 13v4M12 13v4M19 13v4M3 21h18'))

export const CardIcon = icon({}, line('M6 5h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3v-8a3 3 0 0 1 3-3zM3 9.8h18M7 15h3'))

export const WalletIcon = icon({}, line('M17 7V5a2 2 0 0 0-2-2H6a3 3 0 0 0 0 6h13a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H6a3 3 0 0 1-3-3V6M16.5 15v.01'))

export const LimitIcon = icon({}, line('M5 18.5a9 9 0 1 1 14 0M12 14l4-4'))

export const GiftIcon = icon(
  {},
  line(
    'M4 7.8h16a1 1 0 0 1 1 1v2.4a1 1 0 0 1-1 1h-16a1 1 0 0 1-1-1v-2.4a1 1 0 0 1 1-1zM5 12.2V19a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2v-6.8M12 7.8V21M12 7.8H8.6A2.4 2.4 0 1 1 11 5.4zM12 7.8h3.4A2.4 2.4 0 1 0 13 5.4z',
  ),
)

/**
 * The circle takes two half arcs, because SVG leaves out an arc that ends where it starts.
 */
export const TrendBadgeIcon = icon({}, line('M3 12a9 9 0 1 1 18 0 9 9 0 1 1-18 0zM7.5 14l3-3 2.5 2.5 3.5-3.5M13.5 9.5h3v3'))

/**
 * The bars are 7, 16 and 11 tall and share the baseline 18.
 */
export const BarChartIcon = icon(
  { box: 20 },
  solid(
    'M3.5 11h1a1.5 1.5 0 0 1 1.5 1.5v4a1.5 1.5 0 0 1-1.5 1.5h-1a1.5 1.5 0 0 1-1.5-1.5v-4a1.5 1.5 0 0 1 1.5-1.5zM9.5 2h1a1.5 1.5 0 0 1 1.5 1.5v13a1.5 1.5 0 0 1-1.5 1.5h-1a1.5 1.5 0 0 1-1.5-1.5v-13a1.5 1.5 0 0 1 1.5-1.5zM15.5 7h1a1.5 1.5 0 0 1 1.5 1.5v8a1.5 1.5 0 0 1-1.5 1.5h-1a1.5 1.5 0 0 1-1.5-1.5v-8a1.5 1.5 0 0 1 1.5-1.5z',
  ),
)

/** A ring chart; the globe is `WorldGlobeIcon`. */
export const GlobeIcon = icon({ box: 20 }, solid('M9 4a7 7 0 1 0 7 7h-3.5A3.5 3.5 0 1 1 9 7.5zM11 2a7 7 0 0 1 7 7h-3.5A3.5 3.5 0 0 0 11 5.5z'))
