export { CardEntryScreen } from './CardEntryScreen'
export { canContinueCardEntry, createEmptyCardEntryDraft, formatCardExpiryInput } from './draft'
export type { CardEntryDraft } from './draft'
