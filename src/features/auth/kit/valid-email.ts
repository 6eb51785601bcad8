/** Looks like an address; whether anybody reads it, only a code can tell. */
export const isValidEmail = (text: string): boolean => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text.trim())
