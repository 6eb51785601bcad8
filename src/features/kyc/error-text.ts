/*
 * Turns a failed step into one text for people and logs a warning on the way. For an ApiError, the
 * things its details name as missing come first, then the backend's words with its details, then
 * the caller's fallback. Other errors give the network text or their own message. The response
 * body is logged only through outlineOf.
 */
import { ApiError } from '@/api'
import { outlineOf } from '@/api/client/api-error'
import { translate, type TextKey } from '@/i18n'
import { backendWords } from '@/failures'
import { logWarning } from '@/platform/log'
import { resolveDynamicErrorKey } from '@/wallet/dynamic-error'
import { walk } from './requirement-tree'

/**
 * Several fields may share a label: firstName and lastName both give the name, which the Set in
 * findMissingLabelKeys then keeps once.
 */
const MISSING_INFO = new Map<string, TextKey>([
  ['ssn', 'kycDue.nationalId.labels.ssn'],
  ['tin', 'kycDue.nationalId.labels.tin'],
  ['cpf', 'kycDue.nationalId.labels.cpf'],
  ['bvn', 'kycDue.nationalId.labels.bvn'],
  ['address', 'kyc.error.missing.address'],
  ['location', 'kyc.error.missing.address'],
  ['firstName', 'kyc.error.missing.name'],
  ['lastName', 'kyc.error.missing.name'],
  ['dob', 'kyc.error.missing.dob'],
  ['phone', 'kyc.error.missing.phone'],
  ['nationality', 'kyc.error.missing.nationality'],
])

const MISSING_DOCUMENTS = new Map<unknown, TextKey>([
  ['PROOF_OF_ADDRESS', 'kyc.error.missing.proofOfAddress'],
  ['ID', 'kyc.error.missing.idDocument'],
  ['SELFIE', 'kyc.error.missing.selfie'],
])

const detailsOf = (body: unknown): unknown => (body as { details?: unknown } | null)?.details

/** What a refusal names as missing, for people, each thing once. */
export function findMissingLabelKeys(body: unknown): TextKey[] {
  const details = detailsOf(body)
  if (!Array.isArray(details)) return []
  const found = new Set<TextKey>()
  let hasOther = false
  for (const { info, category, templateId } of walk(details)) {
    // Only the names of the fields count, whatever their values. An array is left out, since its
    // keys would be mere positions.
    for (const field of info && typeof info === 'object' && !Array.isArray(info) ? Object.keys(info) : []) {
      const key = MISSING_INFO.get(field)
      if (key) found.add(key)
      else hasOther = true
    }
    const document = MISSING_DOCUMENTS.get(category)
    if (document) found.add(document)
    if (typeof templateId === 'string') found.add('kyc.error.missing.questionnaire')
  }
  // The collective label goes last wherever the unknown field stood: email before dob still reads
  // "date of birth, other details".
  return [...found, ...(hasOther ? (['kyc.error.missing.other'] as const) : [])]
}

function detailOf(body: unknown): string {
  const details = detailsOf(body)
  if (typeof details === 'string') return details
  if (!Array.isArray(details)) return ''
  // An entry may be a text or an object with a message. Whatever gives no string is filtered out
  // below.
  const texts = details.map((entry: unknown) => (typeof entry === 'string' ? entry : (entry as { message?: unknown } | null)?.message))
  return texts.filter((text) => typeof text === 'string').join(', ')
}

/** What people read when a step has failed. Logs learn which fields an answer had, never what stood in them. */
export function describeKycError(error: unknown, fallback: string): string {
  if (!(error instanceof ApiError)) {
    logWarning('[kyc] step failed:', error)
    const isOffline = resolveDynamicErrorKey(error) === 'dynamic.errors.networkError'
    return isOffline ? translate('dynamic.errors.networkError') : (error instanceof Error && error.message) || fallback
  }
  logWarning(`[kyc] step failed with ${error.status}:`, outlineOf(error.body))
  const missing = findMissingLabelKeys(error.body)
  if (missing.length > 0) return translate('kyc.error.stillNeeded', { items: missing.map((key) => translate(key)).join(', ') })
  // "Validation failed" with two details becomes "Validation failed: postalCode too long, city
  // required". An empty part is dropped, so no colon is left hanging.
  return [backendWords(error) ?? fallback, detailOf(error.body)].filter(Boolean).join(': ')
}
