import { markFrom } from './documents'

export const GooglePayMarkIcon = markFrom(
  '<svg width="78" height="78" viewBox="0 0 78 78" fill="none"><path d="M0 0h78v78H0z" fill="#000210"/><rect x="9" y="21" width="60" height="36" rx="6" stroke="#fff" stroke-width="2"/></svg>',
  78,
)
