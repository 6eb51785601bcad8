/*
 * Checks how the wallet service's user and the backend's record are merged into the initials,
 * name, picture, tag, address and phone on show. The tests call the mapping function directly, so
 * no hook is rendered and no request is made. `shown` adds a user id to the few fields that a row
 * cares about. The phone switch is mocked with a value that a test can turn while it runs.
 */
import { expect, test, vi } from 'vitest'
import type { UserMe } from '@/api'
import type { AuthenticatedUser } from '@/wallet'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
const flags = vi.hoisted(() => ({ PHONE_DISABLED: true }))
// A getter, because the switch is read anew at each mapping: a plain value would stay as it was
// when the module was loaded. `flags` is hoisted, since mock factories run ahead of the file's
// other code.
vi.mock('@/platform/feature-flags', async (actual) => Object.defineProperty({ ...(await actual<object>()) }, 'PHONE_DISABLED', { get: () => flags.PHONE_DISABLED }))

const { mapUserProfileToAccountDisplay } = await import('./account-user-data')

const mail = { id: '1', format: 'email', email: 'zoe@ulvera.example' }
const google = { id: '2', format: 'oauth', oauthEmails: ['quinn@ulvera.example'] }
const shown = (user: Partial<AuthenticatedUser>, me?: UserMe) => mapUserProfileToAccountDisplay({ userId: 'u', ...user }, me)

// Columns: the service's user, the backend's record, initials, name. Real names give one letter
// each, so "Anna Maria" and "van Dam" make "AV". An alias is split into words, so "the brave one"
// makes "TO". An address gives a letter but never a name.
test.each<[string, Partial<AuthenticatedUser>, UserMe | undefined, string, string | null]>([
  ['both names', { alias: 'Zed' }, { firstName: ' ada ', lastName: 'Berg' }, 'AB', 'ada Berg'],
  ['names of several words', {}, { firstName: 'Anna Maria', lastName: 'van Dam' }, 'AV', 'Anna Maria van Dam'],
  ['a gap in the record, filled by the service', { firstName: 'Gus', lastName: 'Lind' }, { firstName: 'Otto', lastName: ' ' }, 'OL', 'Otto Lind'],
  ['a first name alone', {}, { firstName: 'Mila May' }, 'M', 'Mila May'],
  ['no record yet', { firstName: 'Gus' }, undefined, 'G', 'Gus'],
  ['an alias of three words', { alias: 'the brave one', verifiedCredentials: [mail] }, {}, 'TO', 'the brave one'],
  ['a verified address', { email: 'other@ulvera.example', verifiedCredentials: [google, mail] }, {}, 'Z', null],
  ['a social account', { verifiedCredentials: [google] }, {}, 'Q', null],
  ['nothing at all', {}, {}, '?', null],
])('initials and name with %s', (_, user, me, initials, preferredName) => {
  expect(shown(user, me)).toMatchObject({ initials, preferredName })
})

test("the backend's address counts before the service's, and blank texts are no picture and no tag", () => {
  const user = { email: 'own@ulvera.example', verifiedCredentials: [google] }
  // The blank address counts as missing. Then the social credential goes before the user's plain
  // `email`, so quinn shows and not own.
  expect(shown(user, { avatarUrl: ' ', username: '', email: ' ' })).toMatchObject({ avatarUrl: null, ulveraTag: null, email: 'quinn@ulvera.example' })
  expect(shown(user, { avatarUrl: '/a.png', username: ' ada ', email: 'ada@ulvera.example' })).toMatchObject({
    avatarUrl: '/a.png',
    ulveraTag: 'ada',
    email: 'ada@ulvera.example',
  })
})

const credential = (phoneNumber: string, phoneCountryCode?: string) => ({ verifiedCredentials: [{ id: '3', format: 'phoneNumber', phoneNumber, phoneCountryCode }] })

// In the second row the verified number lacks a country code and is passed over. The user's own
// number is then read with "gb", in capitals.
test.each<[string, Partial<AuthenticatedUser>, string | null]>([
  ['a verified number', credential('6912345678', '30'), '+30 691 234 5678'],
  ['the number of the user, where the verified one has no country', { ...credential('6912345678'), phoneNumber: '2079460018', country: 'gb' }, '+44 20 7946 0018'],
  ['nothing that is no number', { phoneNumber: '12', country: 'GB' }, null],
  ['no number without a country', { phoneNumber: '2079460018' }, null],
])('the phone is %s, and nothing while phones are switched off', (_, user, phone) => {
  flags.PHONE_DISABLED = false
  expect(shown(user).phone).toBe(phone)
  // Back to the value the file began with; the same user now has no phone.
  flags.PHONE_DISABLED = true
  expect(shown(user).phone).toBeNull()
})
