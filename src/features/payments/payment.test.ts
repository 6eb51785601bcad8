import { expect, test } from 'vitest'
import { compare, type Payment } from './payment'

const bob: Payment = { kind: 'payment', token: 'USDC', amount: '5', payee: ['@bob', 'Key1'], shown: { amount: '$5' } }
const bank: Payment = { ...bob, payee: [], account: 'DE1', last4: '3000' }
const exchange: Payment = { ...bob, kind: 'exchange', payee: ['SOL'] }
const topUp: Payment = { ...bob, kind: 'topUp', payee: ['card'] }
const withdrawal: Payment = { ...bob, kind: 'withdrawal', payee: ['USDC'] }

test.each<[string, Payment, Partial<Payment>, ReturnType<typeof compare>]>([
  ['the same person by another name', bob, { payee: ['Key1'] }, 'same'],
  ['another amount', bob, { amount: '6' }, 'other'],
  ['another token', bob, { token: 'EURC' }, undefined],
  ['somebody else', bob, { payee: ['@hana'] }, undefined],
  ['the same account', bank, {}, 'same'],
  ['an account that ends alike', bank, { payee: ['bank-1'], account: undefined }, 'other'],
  ['an account that ends otherwise', bank, { payee: ['bank-2'], account: undefined, last4: '6789' }, undefined],
  ['the same exchange', exchange, {}, 'same'],
  ['an exchange of another amount', exchange, { amount: '6' }, undefined],
  ['an exchange for something else', exchange, { payee: ['GOLD'] }, undefined],
  ['euros onto the card, not dollars', topUp, { token: 'EURC' }, 'other'],
  ['euros off the card, not dollars', withdrawal, { payee: ['EURC'] }, 'other'],
  ['the same euros off the card at another rate', withdrawal, { amount: '501' }, 'same'],
  ['more off the card', withdrawal, { amount: '501', shown: { amount: '$5.01' } }, 'other'],
  ['SOL that are rounded alike', { ...bob, token: 'SOL' }, { amount: '5.001' }, 'other'],
  ['off the card, not onto it', topUp, { kind: 'withdrawal' }, undefined],
])('%s', (_, earlier, change, relation) => expect(compare(earlier, { ...earlier, ...change })).toBe(relation))
