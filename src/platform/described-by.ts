/** Ties the line under a field to the field, for screen readers. Phones read the text itself. */
export const describedBy = (_id: string, text: string): object => ({ accessibilityHint: text })
