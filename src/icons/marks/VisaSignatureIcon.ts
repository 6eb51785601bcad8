/*
 * Strokes a V and an upright bar, low in the box.
 */
import { icon, line } from '../icon'

export const VisaSignatureIcon = icon({ box: 61, size: 61 }, line('M20 38l5 12 5-12M35 38v12', 3))
