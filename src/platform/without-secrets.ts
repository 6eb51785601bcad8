import { passesLuhn } from './luhn'

const HIDDEN = '•••'

const SECRET_NAMES =
  /^(.*token|jwt|authorization|password|.*password|passcode|.*passcode|pass|pin|otp|secret|.*secret|private_?key|secret_?key|seed|mnemonic|pan|card_?number|cvc|cvv|card_?cvc|existing|new)$/i

/** A field named code holds an error's name or number as often as a one-time code; only the latter has six digits. */
const isOneTimeCode = (name: string, value: unknown) => /code$/i.test(name) && /^\d{6}$/.test(String(value))

/** A record under a secret's name may hold what is known about it, such as when it ends; each field is judged by itself. */
const isValue = (field: unknown) => ['string', 'number'].includes(typeof field) || Array.isArray(field)

/** What people look for is in the query of an address. Fields that hold nothing else go. */
const QUERY_NAMES = /^((http|url)\.query|query_string)$/i

const IN_TEXT: [RegExp, string][] = [
  // The chain tells everybody about a payment whose signature they know.
  [/\b([1-9A-HJ-NP-Za-km-z]{6})[1-9A-HJ-NP-Za-km-z]{74,84}\b/g, `$1${HIDDEN}`],
  // Tags that somebody tries.
  [/(usernames\/check\/)[^\s"\\]+/gi, `$1${HIDDEN}`],
  // The query is optional, so that a long text full of slashes is read only once.
  [/(\/[^\s"\\?]*)(?:\?[^\s"\\]*)?/g, '$1'],
  [/\beyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g, HIDDEN],
  [/\bBearer\s+[^\s"',}]+/gi, `Bearer ${HIDDEN}`],
  [/((?:token|password|passcode|secret|private_?key|cvc|cvv|pin|pan|otp)["']?\s*[:=]\s*["']?)(?!••)[^"',\s}&]+/gi, `$1${HIDDEN}`],
  [/(code["']?\s*[:=]\s*["']?)\d{6}\b/gi, `$1${HIDDEN}`],
  [/\b(?:0x)?[0-9a-f]{64}\b/gi, HIDDEN],
]

const CARD_NUMBER = /\b\d(?:[ -]?\d){12,18}\b/g

function clean(text: string): string {
  const masked = IN_TEXT.reduce((rest, [form, instead]) => rest.replace(form, instead), text)
  return masked.replace(CARD_NUMBER, (number) => {
    const digits = number.replace(/\D/g, '')
    return passesLuhn(digits) ? `••${digits.slice(-4)}` : number
  })
}

/**
 * A copy in which tokens, codes, passwords, keys and card numbers are masked, by the name of their field and by
 * their form, however deep they lie. Everything that is logged or reported passes here first, and before it is cut:
 * half a token no longer looks like one.
 */
export function withoutSecrets(value: unknown): unknown {
  return copy(value, new Map())
}

function copy(value: unknown, seen: Map<object, unknown>): unknown {
  if (typeof value === 'string') return clean(value)
  if (typeof value !== 'object' || value === null) return typeof value === 'function' ? '[function]' : value
  if (seen.has(value)) return seen.get(value)
  if (value instanceof Date) return value
  if (ArrayBuffer.isView(value)) return `[${value.byteLength} bytes]`
  if (Array.isArray(value)) {
    const list: unknown[] = []
    seen.set(value, list)
    value.forEach((item) => list.push(copy(item, seen)))
    return list
  }
  const record: Record<string, unknown> = {}
  seen.set(value, record)
  if (value instanceof Error) Object.assign(record, { name: value.name, message: clean(value.message), stack: value.stack && clean(value.stack) })
  if (value instanceof Error && Object.hasOwn(value, 'cause')) record.cause = copy(value.cause, seen)
  for (const [name, field] of Object.entries(value)) {
    if (QUERY_NAMES.test(name)) continue
    record[name] = isValue(field) && (SECRET_NAMES.test(name) || isOneTimeCode(name, field)) ? HIDDEN : copy(field, seen)
  }
  return record
}
