/*
 * Outlines a rounded square whose lower line dips like a pocket.
 */
import { icon, line } from '../icon'

export const AppleWalletIcon = icon({}, line('M7 3h10a4 4 0 0 1 4 4v10a4 4 0 0 1-4 4h-10a4 4 0 0 1-4-4v-10a4 4 0 0 1 4-4zM3 8h18M3 12h5.5c.8 0 1 3 3.5 3s2.7-3 3.5-3H21'))
