import type { Area, Call, Json } from '../area'
import { holderOf, isSameAccount, numberOf, readBankAccount, readBic, type BankAccount } from '../bank-account'
import { found, readLabel, remove, save } from '../saved-contacts'
import type { Person, World } from '../world'
import type { Movement } from './movements'

export type Bank = {
  id: string
  label: string
  last4: string
  country: string
  schema: string
  currency?: string
  hasBic: boolean
  beneficiaryName?: string
  /** Where a payout goes. */
  account: BankAccount
}

export const shownBank = ({ account: _, ...bank }: Bank) => bank

export function isPaidTo({ type, receipt }: Movement, { account }: Bank): boolean {
  const to = receipt?.recipient as { iban?: string; accountNumber?: string } | undefined
  return type === 'off_ramp' && (to?.iban ?? to?.accountNumber) === numberOf(account)
}

function saveBank(world: World, { contacts: { banks } }: Person, body: Json): Bank {
  const known = readBankAccount(body)
  const label = readLabel(body.label)
  const bank = { id: world.nextId('bank'), label, last4: numberOf(known.account).slice(-4), ...known, hasBic: Boolean(body.bic), beneficiaryName: holderOf(body) }
  return save(banks, bank, ({ account }) => isSameAccount(account, known.account))
}

function updateBank({ person, params, body }: Call) {
  const bank = found(person.contacts.banks, params.id)
  const { label = bank.label, bic, currency = bank.currency, state = bank.account.state } = body ?? {}
  const account = { ...bank.account, ...(bic && { bic: readBic(bic) }), state }
  const fresh = { label: readLabel(label), currency, account, hasBic: bank.hasBic || Boolean(bic), beneficiaryName: holderOf(body ?? {}) ?? bank.beneficiaryName }
  return shownBank(Object.assign(bank, fresh))
}

export const bankContacts: Area = {
  seed(person, name, world) {
    if (name !== 'ada') return
    const names = { beneficiaryFirstName: 'Jonas', beneficiaryLastName: 'Keller' }
    saveBank(world, person, { label: 'Jonas', destinationIban: 'DE89370400440532013000', bic: 'SANDDEFFXXX', ...names })
    saveBank(world, person, { label: 'Rent', accountNumber: '000987654321', routingNumber: '021000021', state: 'US-CA', beneficiaryCompanyName: 'Hillside Homes' })
    saveBank(world, person, { label: 'Emma', accountNumber: '55779911', sortCode: '601613' })
    saveBank(world, person, { label: 'Workshop', destinationIban: 'TR330006100519786457841326' })
  },
  calls: {
    'POST /contacts/banks': ({ world, person, body }) => shownBank(saveBank(world, person, body ?? {})),
    'PATCH /contacts/banks/:id': updateBank,
    'DELETE /contacts/banks/:id': ({ person, params }) => remove(person.contacts.banks, params.id),
  },
}
