// @vitest-environment jsdom
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import type { BankAccountRecipient } from '@/features/recipients'
import { FAILURES, startWorld, type RealWorld } from '@/testing/real-world'

let world: RealWorld
/**
 * Only the type is taken here; the module itself is loaded in `beforeAll`, once the world has
 * started.
 */
let send: typeof import('./build-transfer-task')

beforeAll(async () => {
  world = await startWorld(5700)
  send = await import('./build-transfer-task')
})
afterAll(() => world.close())

/**
 * One call describes one payout, so a test that pays three times calls it three times beforehand.
 */
const script = (...steps: object[]) => world.control('POST /scripts', { kind: 'payout', steps })

beforeEach(async () => {
  await world.begin()
  await world.signIn('ada')
})

const details = {
  iban: '',
  accountNumber: '',
  achRoutingNumber: '',
  sortCode: '',
  bicSwift: '',
  stateCode: '',
  firstName: '',
  lastName: '',
  fullName: '',
  accountHolderType: 'personal',
}
const account = (fields: Partial<BankAccountRecipient>) => ({ kind: 'bankAccount', id: 'bank', countryCode: 'DE', ...details, ...fields }) as BankAccountRecipient
const saved = account({ contactId: 'bank-1' })
/** As the contacts give it: they keep the details to themselves. */
const picked = account({ contactId: 'bank-1', last4: '3000' })
/**
 * Spaces, small letters and a state show what is tidied: requests carry the IBAN and BIC in
 * capitals without spaces, the names trimmed, and no state.
 */
const typed = account({ iban: 'de89 3704 0044 0532 0130 00', bicSwift: 'sandde ffxxx', stateCode: 'CA', firstName: ' Jonas', lastName: 'Keller' })

/**
 * Each call builds a new task. Running one task twice is a plain retry, while building another for
 * the same account is like starting the payout over.
 */
const payTo = (recipient: BankAccountRecipient, amount = '100') =>
  send.buildTransferTask(recipient, { amount, currencyId: 'usdc', purpose: 'Rent' }, { flow: 'bankAccount' }, async () => '123456')!

const SUBMIT = '/fiat/withdraw/submit'
const dollars = async () => (await world.holdings('ada')).USDC
const preparedWith = () => world.calls('/fiat/withdraw/prepare').map(({ body }) => body)

test.each(Object.entries(FAILURES))('a payout leaves once when %s, whoever runs it again', async (_, failure) => {
  for (const again of [(task: ReturnType<typeof payTo>) => task, () => payTo(saved)]) {
    await script({ status: 'completed' })
    const task = payTo(saved)
    await world.during(SUBMIT, failure, () => expect(task()).rejects.toThrow())
    await expect(again(task)()).resolves.toBe('completed')
  }
  // Two rounds of two runs make two prepare calls, not four: the rerun takes up the payout already
  // begun. Two payments of 100 bring 1250.5 down to 1050.5.
  expect(preparedWith()).toHaveLength(2)
  expect(await dollars()).toBe('1050.5')
})

test('requests tell what the price has told, and of a saved account nothing else', async () => {
  const corridor = { schema: 'bank_sepa', currency: 'EUR', rail: 'sepa' }
  const request = { amount: '100', token: 'USDC' }
  await script({ status: 'completed' })
  await script({ status: 'completed' })
  await script({ status: 'completed' })
  await payTo(saved)()
  await payTo(typed)()
  // Without a quote the payout still goes ahead, but its request lacks schema, currency and rail
  // and carries the BIC instead.
  await world.rule({ path: '/fiat/withdraw/quote', status: 500, times: 0 })
  await payTo(typed, '50')()
  const holder = { destinationIban: 'DE89370400440532013000', beneficiaryFirstName: 'Jonas', beneficiaryLastName: 'Keller' }
  expect(preparedWith()).toEqual([
    { ...request, contactId: 'bank-1', ...corridor },
    { ...request, ...holder, ...corridor },
    { ...request, amount: '50', ...holder, bic: 'SANDDEFFXXX' },
  ])
})

test('an account that is saved in between is still the same one', async () => {
  await world.during(SUBMIT, FAILURES['its answer is lost'], () => expect(payTo(typed)()).rejects.toThrow())
  await script({ status: 'completed' })
  world.later(2000)
  await expect(payTo({ ...typed, contactId: 'bank-1' })()).resolves.toBe('completed')
  // One payment of 100 is gone, not two: the first submit had arrived and only its answer was
  // lost.
  expect(await dollars()).toBe('1150.5')
})

test('an account that was typed is not paid again as a contact before people have looked', async () => {
  await world.during(SUBMIT, FAILURES['its answer is lost'], () => expect(payTo(typed)()).rejects.toThrow())
  await script({ status: 'completed' })
  // The contact shows just `last4`, 3000, which is also how the typed IBAN ends. That match is
  // enough to stop the first run before any money leaves; running the same task again pays, and
  // the balance falls from 1150.5 to 1050.5.
  const again = payTo(picked)
  await expect(again()).rejects.toThrow('transfer_already_submitted')
  expect(await dollars()).toBe('1150.5')
  await expect(again()).resolves.toBe('completed')
  expect(await dollars()).toBe('1050.5')
})

test('nor while the first may still arrive, but another account is paid at once', async () => {
  await world.during(SUBMIT, FAILURES['it is lost itself'], () => expect(payTo(typed)()).rejects.toThrow())
  await script({ status: 'completed' })
  await script({ status: 'completed' })
  await expect(payTo(picked)()).rejects.toThrow('Network request failed')
  // Ending in 6789, this account cannot be the typed one, so the open payout does not hold it up.
  await expect(payTo(account({ contactId: 'bank-2', last4: '6789' }))()).resolves.toBe('completed')
  // Past two minutes the lost submit no longer blocks the contact. The two payments counted below
  // are this one and the one to the other account.
  world.later(120_100)
  await expect(payTo(picked)()).resolves.toBe('completed')
  expect(await dollars()).toBe('1050.5')
})

const asked = () => world.calls('/fiat/withdraw/payout').length

test('a bank may take its time: the payout is done once the bank side has it', async () => {
  await script({ status: 'processing' })
  const paid = payTo(saved)()
  // The clock moves only after the first status request, so that the minute passes while the task
  // waits to ask again.
  await vi.waitFor(() => expect(asked()).toBe(1))
  world.later(60_000)
  await expect(paid).resolves.toBe('completed')
  expect(asked()).toBe(2)
})

test('one that was found by its status alone may still be refused', async () => {
  await script({ status: 'processing' })
  const task = payTo(saved)
  // The rerun stays inside `during`, so the status, not an answered submit, is what tells of the
  // payout.
  await world.during(SUBMIT, FAILURES['its answer is lost'], async () => {
    await expect(task()).rejects.toThrow()
    world.later(120_100)
    const found = task()
    // Once to learn of it, and once to follow it.
    await vi.waitFor(() => expect(asked()).toBe(2))
    world.later(60_000)
    // The same script ends as `completed` when the submit was answered; here it ends as `pending`,
    // since a refusal may still follow.
    await expect(found).resolves.toBe('pending')
  })
  expect(await dollars()).toBe('1150.5')
})

test('what the bank refuses fails, and is paid anew', async () => {
  await script({ status: 'refunded' })
  const task = payTo(saved)
  await expect(task()).rejects.toThrow('withdraw_refunded')
  // The refusal is known without a single status request.
  expect(asked()).toBe(0)
  await script({ status: 'completed' })
  await expect(task()).resolves.toBe('completed')
  // The refused payout cost nothing: only the second one took its 100.
  expect(await dollars()).toBe('1150.5')
})

test('only dollars and euros go to a bank, and only to a whole account', () => {
  // This flow by itself would offer SOL, so it is the bank recipient that rules it out. An account
  // with a bare number gets no task either, and nothing is thrown.
  const of = (recipient: BankAccountRecipient, currencyId: string) =>
    send.buildTransferTask(recipient, { amount: '1', currencyId }, { flow: 'contactCrypto' }, async () => '1')
  expect([of(saved, 'sol'), of(account({ accountNumber: '123' }), 'usdc')]).toEqual([undefined, undefined])
})
