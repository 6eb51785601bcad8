/*
 * Draws a four-coloured G and the letters Pay inside a white pill on a dark square.
 */
import { markFrom } from './documents'

/**
 * The four arcs share the radius 6.4, and neighbours overlap slightly, so no dark gap shows where
 * two colours meet.
 */
export const GooglePayMarkIcon = markFrom(
  '<svg width="78" height="78" viewBox="0 0 78 78" fill="none"><path fill="#000210" d="M0 0h78v78H0z"/><rect x="4" y="22" width="70" height="34" rx="17" stroke="#fff" stroke-width="1.5"/><g stroke-width="3.2"><path stroke="#EF4136" d="M16.2 36.3A6.4 6.4 0 0 1 26.53 34.47"/><path stroke="#FBBC05" d="M16.46 42.2A6.4 6.4 0 0 1 16.25 36.19"/><path stroke="#2FA84F" d="M26.11 43.9A6.4 6.4 0 0 1 16.4 42.1"/><path stroke="#3F7FF2" d="M22 39h6.4A6.4 6.4 0 0 1 26.03 43.97"/></g><path stroke="#fff" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round" d="M36 45.5V31.5h4a4.2 4.2 0 0 1 0 8.4h-4M54.5 36.5v9m0-4.5a3.7 4.4 0 1 1-7.4 0 3.7 4.4 0 0 1 7.4 0zM58 36.5l3.6 8.6M65 36.5l-4.4 10.8a3 3 0 0 1-3 2"/></svg>',
  78,
)
