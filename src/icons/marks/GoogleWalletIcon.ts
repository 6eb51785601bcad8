import { markFrom } from './documents'

export const GoogleWalletIcon = markFrom(
  '<svg width="80" height="80" viewBox="0 0 80 80" fill="none"><path d="M0 0h80v80H0z" fill="#000210"/><rect x="9" y="21" width="60" height="36" rx="6" stroke="#fff" stroke-width="2"/></svg>',
  80,
)
