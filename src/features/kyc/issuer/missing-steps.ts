/*
 * Turns a refused application into the forms to open again. Field names come from the body's
 * missing list and from quoted words in its message, each is matched to a form, and the forms are
 * returned in a fixed order. A name that no rule fits is passed over.
 */
import { ApiError } from '@/api'
import type { KycStep } from './steps'

/** The first rule that fits a field's name decides: "phoneCountryCode" is about the phone. */
const STEP_OF_FIELD: [RegExp, KycStep][] = [
  [/firstname|lastname/, 'name'],
  [/birth/, 'dob'],
  [/phone/, 'phone'],
  [/nationalid|countryofissue/, 'national-id'],
  [/address|region|city|postalcode|line1|line2|countrycode/, 'address'],
  [/occupation|annualsalary|accountpurpose|expectedmonthlyvolume/, 'occupation'],
]

const ORDER: KycStep[] = ['name', 'dob', 'phone', 'address', 'national-id', 'occupation']

const TELLS_OF_FIELDS = /(missing|must have|is) required (propert|field)/i
/**
 * matchAll throws without the g flag. The pattern above must do without it, as test would then
 * remember its position from one line to the next.
 */
const QUOTED = /['"`]([^'"`]+)['"`]/g

/** The forms whose fields a refused application lacks. None: it was refused for another reason. */
export function missingKycSteps(error: unknown): KycStep[] {
  const body = (error instanceof ApiError ? error.body : null) as { missing?: unknown; message?: unknown } | null
  const named = textsOf(body?.missing)
  const quoted = linesOf(body?.message, error)
    .filter((line) => TELLS_OF_FIELDS.test(line))
    .flatMap((line) => [...line.matchAll(QUOTED)].map(([, name = '']) => name))
  const steps = [...named, ...quoted].map((name) => STEP_OF_FIELD.find(([rule]) => rule.test(name.toLowerCase()))?.[1])
  // Filtering ORDER sorts, drops repeats and drops unmatched names in one go: 'phoneNumber' and
  // 'birthDate' give dob, then phone.
  return ORDER.filter((step) => steps.includes(step))
}

const textsOf = (list: unknown): string[] => (Array.isArray(list) ? list.filter((entry) => typeof entry === 'string') : [])

function linesOf(message: unknown, error: unknown): string[] {
  if (typeof message === 'string') return [message]
  if (Array.isArray(message)) return textsOf(message)
  // The error's own text is the last resort, for a body whose message is neither text nor a list.
  return error instanceof Error ? [error.message] : []
}
