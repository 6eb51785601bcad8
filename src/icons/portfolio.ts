/*
 * Draws three pictures with strokes and the last one, a pile of three bars, with fills.
 */
import { icon, line, solid } from './icon'

// The four kinds of the portfolio.

export const FiatCoinsIcon = icon({}, line('M9 3a6 6 0 1 0 0 12a6 6 0 1 0 0-12zM9 7.5v3M17.25 9.44a6 6 0 1 1-7.81 7.81'))

export const CryptoBitcoinIcon = icon({}, line('M7.5 5.5h6.25a3.25 3.25 0 0 1 0 6.5H7.5zM7.5 12h7a3.25 3.25 0 0 1 0 6.5h-7zM10 3v2.5M13.5 3v2.5M10 18.5V21M13.5 18.5V21'))

/**
 * The wicks stop at the edges of the candles, 8 and 15.5 on the left, so the bodies stay hollow.
 */
export const StocksIcon = icon({}, line('M4.5 8h5v7.5h-5zM7 3.5V8M7 15.5v5M14.5 9h5v6h-5zM17 4v5M17 15v5'))

export const CommoditiesIcon = icon({}, solid('M9 4.5h6l2.4 6.5H6.6zM4 13.5h5.6l2 6H1.8zM14.4 13.5H20l2.2 6h-9.8z'))
