/*
 * Stacks three cards, with tops at 14, 22 and 30, under a blue pocket. Later paths cover earlier
 * ones, so 8 units of green and of yellow stay visible.
 */
import { markFrom } from './documents'

export const GoogleWalletIcon = markFrom(
  '<svg width="80" height="80" viewBox="0 0 80 80" fill="none"><path fill="#000210" d="M0 0h80v80H0z"/><path fill="#2FA84F" d="M20 14h40a8 8 0 0 1 8 8v20a8 8 0 0 1-8 8h-40a8 8 0 0 1-8-8v-20a8 8 0 0 1 8-8z"/><path fill="#FBBC05" d="M20 22h40a8 8 0 0 1 8 8v20a8 8 0 0 1-8 8h-40a8 8 0 0 1-8-8v-20a8 8 0 0 1 8-8z"/><path fill="#EF4136" d="M20 30h40a8 8 0 0 1 8 8v18a8 8 0 0 1-8 8h-40a8 8 0 0 1-8-8v-18a8 8 0 0 1 8-8z"/><path fill="#3F7FF2" d="M12 40c9 0 13 8 28 8s19-8 28-8v18a8 8 0 0 1-8 8H20a8 8 0 0 1-8-8z"/></svg>',
  80,
)
