// @vitest-environment jsdom
import { expect, test } from 'vitest'
import type { ContactsOverview } from '@/api'
import {
  contactsOverviewToSections,
  contactsRecentToGroups,
  cryptoWalletRecipientFromAddress,
  filterRecipientsBySearch,
  getRecentGroupedSections,
  hasRecipientsForFilter,
  isValidCryptoWalletAddress,
  payableRecord,
  resolveSendFlow,
  shortenAddress,
  userSearchResultToRecipient,
  type SendRecipient,
} from '.'

/**
 * Base58 text of a 32-byte key. Friends and wallets share it below, so ids and titles tell the
 * records apart.
 */
const ADDRESS = 'So11111111111111111111111111111111111111112'

/**
 * Friend f1 has a tag and an address, f2 a blank tag and an address, f3 neither. Of the recent
 * friends, u1 has a tag, u2 only a name and u4 nothing but the user id.
 */
const contacts: ContactsOverview = {
  friends: [
    { id: 'f1', userId: 'u1', username: ' anna ', firstName: 'Anna', lastName: 'Berg', solanaAddress: ADDRESS },
    { id: 'f2', userId: 'u2', username: ' ', solanaAddress: ADDRESS },
    { id: 'f3', userId: 'u3', firstName: 'Nobody', username: '' },
  ],
  wallets: [{ id: 'w1', label: 'Cold wallet', solanaAddress: ADDRESS, network: 'solana' }],
  banks: [{ id: 'b1', label: 'Workshop', last4: '3000', country: 'DE', schema: 'bank_sepa', currency: 'EUR', hasBic: true }],
  recent: {
    friends: [{ userId: 'u1', username: 'anna', contactId: 'f1' }, { userId: 'u2', firstName: 'Otto' }, { userId: 'u4' }],
    wallets: [{ solanaAddress: ADDRESS }],
  },
}

/**
 * Shared by several tests, which copy it with a spread rather than change it.
 */
const sections = contactsOverviewToSections(contacts)

test('a friend is paid by the tag alone, or by the address where there is no tag, and nobody else is offered', () => {
  // On arrays toMatchObject also compares the length, so this proves that f3 was dropped. The
  // address of f1 is undefined although the contact has one, because the tag goes first.
  expect(sections.friends).toMatchObject([
    { id: 'contact-friend-f1', contactId: 'f1', userId: 'u1', title: 'Anna Berg', subtitle: '@anna', tag: '@anna', address: undefined, initials: 'AB' },
    { id: 'contact-friend-f2', title: 'So11…1112', subtitle: 'So11…1112', tag: undefined, address: ADDRESS },
  ])
  // A username of blanks counts as none, and a name alone cannot be paid.
  expect(userSearchResultToRecipient({ id: 'u9', firstName: 'Ida', username: ' ' })).toBeUndefined()
  expect(userSearchResultToRecipient({ id: 'u9', username: 'ida' })).toMatchObject({ id: 'u9', title: '@ida', subtitle: '@ida' })
})

test('a saved bank account is known by its last digits, its details stay with the backend', () => {
  expect(sections.bankAccounts).toMatchObject([
    { id: 'contact-bank-b1', title: 'Workshop', accountLabel: '•••• 3000', iban: '', accountNumber: '', bankSchema: 'bank_sepa' },
  ])
})

test('all recent ones are listed, and none of them is a saved contact that nobody dealt with', () => {
  const [friends, wallets, ...others] = contactsRecentToGroups(contacts)
  expect(friends!.recipients.map(({ id, title }) => [id, title])).toEqual([
    ['recent-friend-u1', '@anna'],
    ['recent-friend-u2', 'Otto'],
    ['recent-friend-u4', ''],
  ])
  expect(wallets!.recipients).toMatchObject([{ id: `recent-wallet-${ADDRESS}`, title: 'So11…1112', customName: undefined }])
  expect(others).toEqual([])
  expect(contactsRecentToGroups(undefined)).toEqual([])
})

test('a recent friend who cannot be paid gives way to the saved record of the same person', () => {
  const [anna, otto, stranger] = contactsRecentToGroups(contacts)[0]!.recipients
  // Otto's recent entry has neither tag nor address. The user id u2 links him to the saved f2,
  // which has an address.
  expect(payableRecord(otto!, sections)).toMatchObject({ address: ADDRESS, contactId: 'f2' })
  // Anna keeps her recent entry because its tag can be paid, and u4 keeps his because no saved
  // friend has that id.
  expect([payableRecord(anna!, sections), payableRecord(stranger!, sections)]).toEqual([anna, stranger])
})

test('of the saved ones the last of each kind can be offered', () => {
  const three = { ...sections, friends: [1, 2, 3].map((id) => ({ ...sections.friends[0]!, id: String(id) })) }
  // Two per section is the default, taken from the end in their old order: 1, 2, 3 becomes 2, 3.
  expect(getRecentGroupedSections(three)[0]!.recipients.map(({ id }) => id)).toEqual(['2', '3'])
  // Zero needs care, since slice(-0) would return the whole list instead of none of it.
  expect(getRecentGroupedSections(three, { limitPerSection: 0 })).toEqual([])
  expect(hasRecipientsForFilter(contactsOverviewToSections(undefined), 'recent')).toBe(false)
  expect(hasRecipientsForFilter(sections, 'bankAccounts')).toBe(true)
})

// Blanks and leading "@" do not count, so "@" alone matches everybody. "so1111" ignores case and
// finds f2 but not f1, whose address was left out in favour of the tag. "undefined" finds nobody,
// so absent fields must not be turned into text.
test.each([
  ['@', ['contact-friend-f1', 'contact-friend-f2', 'contact-wallet-w1', 'contact-bank-b1']],
  [' @@Ann ', ['contact-friend-f1']],
  ['3000', ['contact-bank-b1']],
  ['so1111', ['contact-friend-f2', 'contact-wallet-w1']],
  ['undefined', []],
])('searching for "%s"', (query, found) => {
  expect(filterRecipientsBySearch([...sections.friends, ...sections.cryptoWallets, ...sections.bankAccounts], query).map(({ id }) => id)).toEqual(found)
})

// The last row is turned away by its length before any decoding, which for base58 gets
// disproportionately slow as the text grows.
test.each([
  ['an address', ADDRESS, true],
  ['one with blanks around it', ` ${ADDRESS}\n`, true],
  ['nothing', '', false],
  ['a word', 'hello', false],
  ['one letter less', ADDRESS.slice(1), false],
  ['one letter more', `${ADDRESS}1`, false],
  ['a letter that base58 lacks', ADDRESS.replace('o', '0'), false],
  ['a whole book', 'z'.repeat(100_000), false],
])('%s: is it an address?', (_, text, isValid) => expect(isValidCryptoWalletAddress(text)).toBe(isValid))

// Nine characters stay whole because the short form has nine as well: four, the ellipsis and four.
test('an address shows its ends from the tenth character on', () => {
  expect(['123456789', '1234567890'].map(shortenAddress)).toEqual(['123456789', '1234…7890'])
  expect(cryptoWalletRecipientFromAddress(` ${ADDRESS}`, 'Send')).toMatchObject({
    id: `crypto-wallet-input-${ADDRESS}`,
    title: 'Send',
    subtitle: ADDRESS,
    address: ADDRESS,
  })
})

// A kind outside the type matches no case, and the switch has no default, so the result is
// undefined.
test.each([
  [{ kind: 'friend', channel: 'crypto' }, 'contactCrypto'],
  [{ kind: 'friend', channel: 'fiat' }, 'contactFiat'],
  [{ kind: 'card' }, 'card'],
  [{ kind: 'pigeon' }, undefined],
])('money for %o goes by %s', (recipient, flow) => expect(resolveSendFlow(recipient as SendRecipient)).toBe(flow))
