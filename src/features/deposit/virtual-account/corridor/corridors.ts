/*
 * Groups the channels of a currency into corridors and gives schemas and rails their names. A
 * channel that lists several schemas appears in several corridors. The tables hold the known
 * codes, and a code without an entry is spelled out or gets the default text, so a new kind can
 * still be shown.
 */
import type { FiatChannel } from '@/api'
import type { TextKey } from '@/i18n'

/** One kind of bank account in a currency, with all that serves it. */
export type CorridorOption = {
  schema: string
  channels: FiatChannel[]
  /** None of them takes new accounts. */
  closed: boolean
}

const SCHEMAS = new Map([
  ['bank_sepa', 'SEPA'],
  ['bank_sepa_instant', 'SEPA Instant'],
  ['bank_us', 'ACH / WIRE'],
  ['bank_uk', 'Faster Payments'],
  ['bank_swift', 'SWIFT'],
])

const RAILS = new Map([
  ['sepa', 'SEPA'],
  ['ach', 'ACH'],
  ['wire', 'WIRE'],
  ['swift', 'SWIFT'],
  ['fp', 'Faster Payments'],
  ['mena_local', 'Local transfer'],
])

const BLURBS = new Map<string, TextKey>([
  ['bank_sepa', 'virtualAccount.schema.blurb.bank_sepa'],
  ['bank_sepa_instant', 'virtualAccount.schema.blurb.bank_sepa'],
  ['bank_us', 'virtualAccount.schema.blurb.bank_us'],
  ['bank_uk', 'virtualAccount.schema.blurb.bank_uk'],
  ['bank_swift', 'virtualAccount.schema.blurb.bank_swift'],
])

/**
 * 'new_kind' becomes "NEW KIND". schemaLabel cuts a leading 'bank_' before this, so
 * 'bank_mena_local' becomes "MENA LOCAL".
 */
const spelledOut = (code: string) => code.replaceAll('_', ' ').toUpperCase()

/** Networks have the same names in every language. */
export const schemaLabel = (schema: string): string => SCHEMAS.get(schema) ?? spelledOut(schema.replace(/^bank_/, ''))

export const railLabel = (rail: string): string => RAILS.get(rail) ?? spelledOut(rail)

export const schemaBlurbKey = (schema: string): TextKey => BLURBS.get(schema) ?? 'virtualAccount.schema.blurb.default'

export function corridorOptions(channels: readonly FiatChannel[] = [], currency: string): CorridorOption[] {
  const served = channels.filter((channel) => channel.currency.toUpperCase() === currency.toUpperCase())
  // The Set drops repeated schemas and keeps the order in which they first appear, which is also
  // the order of the corridors.
  return [...new Set(served.flatMap(({ schemas }) => schemas))].map((schema) => {
    const serving = served.filter(({ schemas }) => schemas.includes(schema))
    // It takes an explicit false from every channel to close a corridor; a missing canOpenNew
    // counts as open. The list is not empty here, since the schema was taken from one of these
    // channels.
    return { schema, channels: serving, closed: serving.every(({ canOpenNew }) => canOpenNew === false) }
  })
}
