/*
 * Draws a white outlined card with an apple and the word Pay on a dark square. The text is
 * constant, so a caller changes the size but not the colours, and 78 applies when no size is
 * given.
 */
import { markFrom } from './documents'

export const ApplePayMarkIcon = markFrom(
  '<svg width="78" height="78" viewBox="0 0 78 78" fill="none"><path fill="#000210" d="M0 0h78v78H0z"/><rect x="6" y="20" width="66" height="38" rx="8" stroke="#fff" stroke-width="2"/><path fill="#fff" d="M22 34c1.2 0 2.1-.9 4.1-.9 2.7 0 4.6 2.2 4.6 5.4 0 4.1-2.5 8.2-5 8.2-1.3 0-1.9-.7-3.7-.7s-2.4.7-3.7.7c-2.5 0-5-4.1-5-8.2 0-3.2 1.9-5.4 4.6-5.4 2 0 2.9.9 4.1.9zm0-1.5c0-2.3 1.5-4.1 3.9-4.1 0 2.3-1.6 4.1-3.9 4.1z"/><path stroke="#fff" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round" d="M37 46V31h4a4.5 4.5 0 0 1 0 9h-4M55.5 37v9m0-4.5a3.7 4.4 0 1 1-7.4 0 3.7 4.4 0 0 1 7.4 0zM59 37l3.6 8.6M66 37l-4.4 10.8a3 3 0 0 1-3 2"/></svg>',
  78,
)
