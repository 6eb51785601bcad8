/*
 * Opens bank accounts in a person's name and books money that arrives through them. The table of
 * channels decides what can be opened and which approvals it takes; a new account starts pending
 * and gets its bank details with a later step. Details are derived from the account's id and not
 * stored anywhere beforehand. Opening, listing and paying in first require the person's check to
 * be in order.
 */
import { fromUnits, isAmount, toUnits } from '../amounts'
import { Refusal, type Area, type Call } from '../area'
import { digitsNamed } from '../keys'
import { addMovement } from '../settling'
import type { Person, World } from '../world'
import { needDueCheck } from './due-checks'
import { needEndorsements } from './endorsements'

type Channel = {
  currency: string
  schemas: string[]
  rail: string
  /**
   * Only an explicit false closes a channel; left out, it is open.
   */
  canOpenNew?: boolean
  limitMax?: string
  feeFixed?: string
  feeBps?: number
  speed?: string
  endorsementsRequired?: string[]
  ulveraSchedule?: { fixedFee: { upTo?: string; userPays: string }[]; targetSpreadBps?: number }
}

type VirtualAccount = {
  id: string
  currency: string
  currencyOut: string
  schema: string
  /**
   * True until the bank details have been filled in; before that, an account has its holder and
   * reference but no number.
   */
  pending: boolean
  accountHolder?: string
  iban?: string
  bic?: string
  accountNumber?: string
  routingNumber?: string
  reference: string
  details?: Record<string, unknown>
}

declare module '../world' {
  interface Person {
    virtualAccounts: VirtualAccount[]
  }
}

const oneTier = { fixedFee: [{ userPays: '0' }], targetSpreadBps: 50 }

export const CHANNELS: Channel[] = [
  { currency: 'USD', schemas: ['bank_us'], rail: 'ach', feeFixed: '0', feeBps: 0, speed: '1-3 business days', limitMax: '50000' },
  { currency: 'USD', schemas: ['bank_us'], rail: 'wire', feeFixed: '15', speed: 'Same day' },
  { currency: 'USD', schemas: ['bank_swift'], rail: 'swift', feeFixed: '25', feeBps: 80 },
  { currency: 'EUR', schemas: ['bank_sepa', 'bank_sepa_instant'], rail: 'sepa', ulveraSchedule: oneTier },
  { currency: 'EUR', schemas: ['bank_sepa'], rail: 'sepa', canOpenNew: false, ulveraSchedule: oneTier },
  { currency: 'gbp', schemas: ['bank_uk'], rail: 'fp', ulveraSchedule: { fixedFee: [{ upTo: '1000', userPays: '1' }, { userPays: '2.5' }] } },
  { currency: 'AED', schemas: ['bank_mena_local'], rail: 'mena_local', endorsementsRequired: ['aed_local'] },
  { currency: 'BRL', schemas: ['bank_brl'], rail: 'pix_instant', endorsementsRequired: ['brl_pix'] },
  { currency: 'MXN', schemas: ['bank_mxn'], rail: 'spei' },
  { currency: 'NGN', schemas: ['bank_ngn'], rail: 'nip', endorsementsRequired: ['ngn_nip'] },
  { currency: 'AUD', schemas: ['bank_au'], rail: 'npp', canOpenNew: false },
]

function germanIban(name: string): string {
  // Eight fixed digits and ten derived from the name make the 18 that a German IBAN has after its
  // check digits.
  const account = `50010517${digitsNamed(name, 10)}`
  // The IBAN rule: the country's letters as numbers (D is 13, E is 14) and 00 go to the end, and
  // 98 minus the remainder by 97 gives the check digits. The number has 24 digits, too many for an
  // exact Number. Results below 10 need the leading zero.
  const check = 98n - (BigInt(`${account}131400`) % 97n)
  return `DE${String(check).padStart(2, '0')}${account}`
}

const theBank = () => ({
  bank_name: 'Sandbox Bank',
  bank_address: { street_line_1: 'Main Street 1', city: 'Berlin', postal_code: '10115', country: 'DE' },
})

/** What the bank issues after a while. */
function bankDetails({ id, schema }: VirtualAccount): Partial<VirtualAccount> {
  // Comes from the id, so issuing the same account again gives the same number.
  const accountNumber = digitsNamed(id, schema === 'bank_uk' ? 8 : 12)
  if (schema.startsWith('bank_sepa')) return { iban: germanIban(id), bic: 'SANDDEFFXXX', details: theBank() }
  if (schema === 'bank_us') return { accountNumber, routingNumber: '021000021', details: { ...theBank(), account_type: 'checking' } }
  if (schema === 'bank_uk') return { accountNumber, details: { sort_code: '04-00-04', ...theBank() } }
  if (schema === 'bank_swift') return { accountNumber, bic: 'SANDDEFFXXX', details: theBank() }
  return { accountNumber, details: { ...theBank(), branch: 7 } }
}

function newAccount(world: World, { me }: Person, currency: string, schema: string, currencyOut: string): VirtualAccount {
  // Empty names are dropped, so that each one left has a first letter for the reference.
  const names = [me.firstName, me.lastName].filter((name) => name)
  const id = world.nextId('va')
  const reference = `${names.map((name) => name![0]).join('')}-${id.slice(3)}`
  return { id, currency, currencyOut, schema, pending: true, accountHolder: names.join(' '), reference }
}

/**
 * Changes the account in place, so the one in the person's list is filled in too.
 */
const issue = (account: VirtualAccount) => Object.assign(account, bankDetails(account), { pending: false })

/**
 * The order of the tests decides which refusal is heard: the check, then the approvals, then
 * whether the currency is offered. An account that exists already is returned only after all of
 * them.
 */
function open({ world, person, body }: Call): VirtualAccount {
  needDueCheck(person)
  const { currencyIn, schemaIn, currencyOut } = body ?? {}
  // The table's spelling varies, as in 'gbp', so it is raised to capitals here. The caller's
  // currencyIn has to be in capitals already.
  const channels = CHANNELS.filter(({ currency, schemas }) => currency.toUpperCase() === currencyIn && schemas.includes(schemaIn))
  // One approval may be named by several channels, and the set asks for it once. Unknown
  // currencies need none and fall through to the refusal below.
  needEndorsements(person, [...new Set(channels.flatMap(({ endorsementsRequired }) => endorsementsRequired ?? []))])
  const isOffered = currencyOut === 'USDC' || (currencyOut === 'EURC' && currencyIn === 'EUR')
  // every is also true for an empty list, so an unknown currency or schema ends here. AUD is
  // refused because its only channel is closed; EUR by bank_sepa passes because one of its two is
  // open.
  if (!isOffered || channels.every(({ canOpenNew }) => canOpenNew === false)) {
    throw new Refusal(400, 'This currency is not offered here.', { dueCode: 'err_channel_not_found' })
  }
  // currencyOut plays no part in the match: asking again with another one returns the account as
  // it was opened.
  const existing = person.virtualAccounts.find(({ currency, schema }) => currency === currencyIn && schema === schemaIn)
  if (existing) return existing
  const account = newAccount(world, person, currencyIn, schemaIn, currencyOut)
  person.virtualAccounts.push(account)
  world.follow('virtualAccount', person, [{ status: 'issued', afterMs: 20_000 }], ({ status, afterMs: _, ...fields }) => {
    // Any status but 'pending' brings the details, even one that a script names differently.
    if (status !== 'pending') issue(account)
    // Comes after issuing, so fields of the step win over the derived details.
    Object.assign(account, fields)
  })
  return account
}

const DECIMALS = 6

/** Euros from a bank, in whatever the person's account for them settles in. */
function payIn({ world, person, body }: Call) {
  needDueCheck(person)
  if (!isAmount(body?.amount)) throw new Refusal(422, 'Enter an amount above 0.')
  // The first euro account decides, even a pending one. Without any, the money arrives as EURC.
  const { currencyOut: token, schema } = person.virtualAccounts.find(({ currency }) => currency === 'EUR') ?? { currencyOut: 'EURC', schema: 'bank_sepa' }
  const price = token === 'EURC' ? 1 : world.common.market.eurUsd
  // Both factors have 6 decimals, so the product has 12 and is divided back to 6: 100 euros at
  // 1.08 are 100,000,000 × 1,080,000 / 1,000,000 = 108,000,000 units, or 108.
  const amount = fromUnits((toUnits(body.amount, DECIMALS) * toUnits(price, DECIMALS)) / 10n ** BigInt(DECIMALS), DECIMALS)
  // The rate runs the other way, in euros per token: 0.9259 at a price of 1.08. It is only for the
  // receipt, and the amount is not reckoned from its rounded value.
  const receipt = { currencyIn: 'EUR', sourceAmount: body.amount, fxRate: Number((1 / price).toFixed(4)), schema, rail: 'sepa' }
  const { status } = addMovement(world, {
    ...{ id: world.nextId('mv'), person: person.id, type: 'on_ramp', status: 'completed' },
    ...{ amount, token, createdAt: world.time(), fiatRail: true, receipt },
  })
  return { amount: body.amount, currency: 'EUR', token, status }
}

export const fiat: Area = {
  seed(person, name, world) {
    person.virtualAccounts = []
    if (name !== 'nikos') return
    const account = (currency: string, schema: string, currencyOut: string) => newAccount(world, person, currency, schema, currencyOut)
    // Two accounts are complete from the start. The third is left pending, and no step is set here
    // to issue it.
    person.virtualAccounts = [issue(account('EUR', 'bank_sepa', 'EURC')), issue(account('USD', 'bank_us', 'USDC')), account('GBP', 'bank_uk', 'USDC')]
  },
  calls: {
    'GET /fiat/channels': () => CHANNELS,
    'GET /fiat/virtual-accounts': ({ person }) => {
      needDueCheck(person)
      return person.virtualAccounts
    },
    'POST /fiat/virtual-accounts': open,
    'POST /fiat/dev/simulate-payin': payIn,
  },
}
