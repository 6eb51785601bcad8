export const ULVERA_TAG_MAX_LENGTH = 15

/** Nobody owns a shorter tag, so none is asked for. */
export const MIN_TAG_LENGTH = 3

export type TagAvailability = 'idle' | 'checking' | 'available' | 'unavailable'

/** Blanks and "@" are dropped without a word. Whoever loses more should learn why. */
export const hasLettersNoTagTakes = (text: string): boolean => /[^A-Za-z0-9_@\s]/.test(text)

/** Whatever is typed or pasted becomes a tag; the rest is dropped. */
export const sanitizeUlveraTagInput = (text: string, maxLength = ULVERA_TAG_MAX_LENGTH): string =>
  text
    .replace(/[^A-Za-z0-9_]/g, '')
    .slice(0, maxLength)
    .toLowerCase()
