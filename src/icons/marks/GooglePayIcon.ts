/*
 * Strokes the four letters G, P, A and Y.
 */
import { icon, line } from '../icon'

export const GooglePayIcon = icon({}, line('M6 9.5A2.5 3 0 1 0 6.5 12.5H4.5M9 15V9h1.5a1.7 1.7 0 0 1 0 3.5H9M13 15l2-6 2 6M13.5 13.5h3M18.5 9l2 3 2-3M20.5 12v3', 1.5))
