const HIDDEN = '•••'
// Tokens are known by their form: "token" names a coin as often.
const SECRET = /authorization|cookie|password|passcode|secret|^(pan|cvc|cvv|pin|otp|existing|new)$/i
const IN_TEXT: [RegExp, string][] = [
  [/eyJ[\w-]+\.[\w-]+\.[\w-]*/g, HIDDEN],
  [/\b\d(?:[ -]?\d){15}\b/g, HIDDEN],
]

/** A copy for the request log, without tokens, codes, passwords and card numbers. */
export function masked(value: unknown, name = ''): unknown {
  if (value === null || value === undefined || typeof value === 'boolean') return value
  if (Buffer.isBuffer(value)) return `[${value.length} bytes]`
  if (Array.isArray(value)) return value.map((item) => masked(item, name))
  if (typeof value === 'object') return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, masked(field, key)]))
  if (SECRET.test(name)) return HIDDEN
  if (/code$/i.test(name) && /^\d{4,8}$/.test(String(value))) return HIDDEN
  return typeof value === 'string' ? IN_TEXT.reduce((text, [form, instead]) => text.replace(form, instead), value) : value
}
