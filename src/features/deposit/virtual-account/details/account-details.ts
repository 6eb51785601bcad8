/*
 * Turns a bank account from the API into the lines that are shown, copied and shared.
 * accountDetailsFromApi settles currency, flag and title, and fieldsOf builds the lines: first the
 * account's own known fields, then what else its details hold, without repeats. resolveBeneficiary
 * has to run before the details are read, because it names the keys that already went into the
 * holder's name. A field carries a translation key or a plain label, and fieldLabel makes the text
 * of it.
 */
import { isVirtualAccountPending, type BankAddress, type VirtualAccount } from '@/api'
import type { TextKey, TranslateFn } from '@/i18n'
import { money, toMoney } from '@/money'
import { getVirtualAccountOffer, resolveVirtualAccountCurrencyOrDefault } from '../offers'

/** A line that people copy. It has one of the two labels. */
export type AccountDetailField = {
  labelKey?: TextKey
  label?: string
  value: string
  /** Gives the line more room. */
  multiline?: boolean
}

/** A bank account as it is shown. */
export type VirtualAccountDetails = {
  currency: string
  countryCode: string | null
  pending: boolean
  local: { accountLabelKey: TextKey; fields: AccountDetailField[] }
}

const TITLES = new Map<string, TextKey>([
  ['USD', 'virtualAccount.details.accountLabels.us'],
  ['EUR', 'virtualAccount.details.accountLabels.eur'],
  ['GBP', 'virtualAccount.details.accountLabels.gbp'],
  ['NGN', 'virtualAccount.details.accountLabels.ngn'],
  ['AED', 'virtualAccount.details.accountLabels.aed'],
  ['BRL', 'virtualAccount.details.accountLabels.brl'],
  ['MXN', 'virtualAccount.details.accountLabels.mxn'],
  ['COP', 'virtualAccount.details.accountLabels.cop'],
  ['AUD', 'virtualAccount.details.accountLabels.aud'],
])

export const accountLabelKey = (currency: string): TextKey => TITLES.get(currency.toUpperCase()) ?? 'virtualAccount.details.accountLabels.eur'

export function accountDetailsFromApi(account: VirtualAccount): VirtualAccountDetails {
  // Flag and title follow this currency rather than account.currency. An account in 'chf' comes
  // out as EUR, with the flag code EU and the European title.
  const currency = resolveVirtualAccountCurrencyOrDefault(account.currency, 'EUR')
  return {
    currency,
    countryCode: getVirtualAccountOffer(currency)?.countryCode ?? null,
    pending: isVirtualAccountPending(account),
    local: { accountLabelKey: accountLabelKey(currency), fields: fieldsOf(account) },
  }
}

/**
 * Details under these keys get no line. The match is exact, unlike the one for the bank labels,
 * which ignores case, spaces and underscores.
 */
const HIDDEN = ['schema', 'accountType', 'currency']

/** What nearly every bank sends, whichever way it spells the key. */
const BANK_LABELS = new Map<string, TextKey>([
  ['bankname', 'virtualAccount.details.fields.bankName'],
  ['bankaddress', 'virtualAccount.details.fields.bankAddress'],
])

function fieldsOf(account: VirtualAccount): AccountDetailField[] {
  const { iban, bic, accountNumber, routingNumber, reference, details } = account
  const { name, named } = resolveBeneficiary(account)
  // This order is the order of the lines. A missing or empty value gets no line, so an account
  // with an IBAN but no routing number shows the IBAN alone.
  const own: [TextKey, string | undefined][] = [
    ['virtualAccount.details.fields.beneficiary', name],
    ['virtualAccount.details.fields.iban', iban],
    ['virtualAccount.details.fields.swiftBic', bic],
    ['virtualAccount.details.fields.accountNumber', accountNumber],
    ['virtualAccount.details.fields.achRoutingNumber', routingNumber],
  ]
  const fields: AccountDetailField[] = own.flatMap(([labelKey, value]) => (value ? [{ labelKey, value }] : []))
  // Banks repeat themselves, with other spacing.
  const seen = new Set([...fields.map(({ value }) => value), reference ?? ''].map(withoutSpaces))
  // Details follow in the order in which they come, and null counts as none. The reference is in
  // seen without having a line, so a detail that repeats it is left out.
  for (const [key, detail] of Object.entries(details ?? {})) {
    if (HIDDEN.includes(key) || named.includes(key)) continue
    const value = detailText(detail)
    // Values are compared without regard to their keys: once "Sandbox" has a line, the same text
    // under another key is dropped, and the first one stays.
    if (!isFilled(value) || seen.has(withoutSpaces(value))) continue
    seen.add(withoutSpaces(value))
    // 'BANK_NAME', 'bankName' and 'bank_name' all come down to 'bankname', the form that the
    // table's keys have. A key without an entry there gets a readable label made from itself.
    const labelKey = BANK_LABELS.get(withoutSpaces(key.replaceAll('_', '')).toLowerCase())
    fields.push({ ...(labelKey ? { labelKey } : { label: humanizeDetailKey(key) }), value })
  }
  return fields
}

const withoutSpaces = (text: string) => text.replace(/\s/g, '')

const isFilled = (value: unknown): value is string => typeof value === 'string' && value.trim() !== ''

/**
 * The groups are tried in this order, and the first with a filled value gives the name. With
 * firstName "Ada" and companyName "Berg Ltd" the name is "Ada", and the company keeps a line of
 * its own.
 */
const NAME_KEYS = [['firstName', 'lastName'], ['beneficiaryName'], ['companyName'], ['name']]

/** Whose account it is, and the details that say so. */
function resolveBeneficiary({ accountHolder, details }: VirtualAccount): { name?: string; named: string[] } {
  // No keys are claimed here, so the names in the details can still become lines. One that equals
  // the holder is dropped as a repeat, and a different one is shown.
  if (accountHolder) return { name: accountHolder, named: [] }
  const named = NAME_KEYS.find((keys) => keys.some((key) => isFilled(details?.[key])))
  return named
    ? {
        name: named
          .map((key) => details?.[key])
          .filter(isFilled)
          .join(' '),
        named,
      }
    : { named: [] }
}

/** Banks send more kinds of values than are known. Those that cannot be read as a line are left out. */
function detailText(value: unknown): string {
  if (typeof value === 'string') return value
  // A branch sent as the number 7 becomes the text "7".
  if (typeof value === 'number') return toMoney(money(value))
  // typeof gives 'object' for null and arrays as well, so both are ruled out by hand. They end as
  // empty text, like booleans, and fieldsOf skips that.
  return typeof value === 'object' && value !== null && !Array.isArray(value) ? flattenNested(value) : ''
}

const ADDRESS_ORDER: (keyof BankAddress)[] = ['street_line_1', 'street_line_2', 'city', 'state', 'postal_code', 'country']

/**
 * The known address parts go into the Set first, so they lead in the order of ADDRESS_ORDER, and
 * other keys follow as sent. Country "DE", floor "3rd" and city "Berlin" give "Berlin, DE, 3rd".
 * Values that are not filled strings are left out, numbers included.
 */
function flattenNested(nested: object): string {
  const values = new Map<string, unknown>(Object.entries(nested))
  const keys = new Set<string>([...ADDRESS_ORDER, ...values.keys()])
  return [...keys]
    .map((key) => values.get(key))
    .filter(isFilled)
    .join(', ')
}

/** "sort_code" and "sortCode" become "Sort Code". */
const humanizeDetailKey = (key: string): string =>
  key
    .replace(/([a-z\d])([A-Z])/g, '$1 $2')
    .split(/[_\s]+/)
    .map((word) => word.slice(0, 1).toUpperCase() + word.slice(1))
    .join(' ')

/**
 * The translation key wins over the plain label if a field has both.
 */
export const fieldLabel = ({ labelKey, label = '' }: AccountDetailField, t: TranslateFn): string => (labelKey ? t(labelKey) : label)

/**
 * Gives lines such as "IBAN: DE89 3704" in the order of the fields, with the values as they are
 * shown.
 */
export const buildShareMessage = (fields: readonly AccountDetailField[], t: TranslateFn): string =>
  fields.map((field) => `${fieldLabel(field, t)}: ${field.value}`).join('\n')
