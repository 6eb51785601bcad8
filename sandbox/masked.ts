const HIDDEN = '•••'
// Tokens are known by their form: "token" names a coin as often.
const SECRET = /authorization|cookie|password|passcode|secret|^(pan|cvc|cvv|pin|otp|existing|new)$/i
const IN_TEXT: [RegExp, string][] = [
  [/eyJ[\w-]+\.[\w-]+\.[\w-]*/g, HIDDEN],
  [/\b\d(?:[ -]?\d){15}\b/g, HIDDEN],
]

/** Whoever polls a long history would fill the memory with it. */
const MOST_ITEMS = 100

/** A copy for the request log, without tokens, codes, passwords and card numbers. */
export function masked(value: unknown, name = ''): unknown {
  if (value === null || value === undefined || typeof value === 'boolean') return value
  if (Buffer.isBuffer(value)) return `[${value.length} bytes]`
  if (Array.isArray(value)) {
    const shown = value.slice(0, MOST_ITEMS).map((item) => masked(item, name))
    return value.length > MOST_ITEMS ? [...shown, `[${value.length - MOST_ITEMS} more]`] : shown
  }
  const isSecret = SECRET.test(name)
  if (typeof value === 'object') return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, masked(field, isSecret ? name : key)]))
  if (isSecret) return HIDDEN
  if (name === 'code' && /^\d{4,8}$/.test(String(value))) return HIDDEN
  return typeof value === 'string' ? IN_TEXT.reduce((text, [form, instead]) => text.replace(form, instead), value) : value
}
