/*
 * Pins down how the wallet service's user and the backend's record together become initials, a
 * picture and a tag. Each case gives only the fields it is about, so it shows which source wins
 * and which one fills a gap.
 */
import { expect, test, vi } from 'vitest'
import type { UserMe } from '@/api'
import type { AuthenticatedUser } from '@/wallet'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

/**
 * Loaded only after the wallet service has been replaced, since the module reaches it through its
 * own imports.
 */
const { accountUserDataOf } = await import('./account-user-data')

const mail = { id: '1', format: 'email', email: 'zoe@ulvera.example' }
const google = { id: '2', format: 'oauth', oauthEmails: ['quinn@ulvera.example'] }

// Only the first and last word count: "the brave one" gives T and O, and the alias goes before the
// address. With two credentials, the email one wins over the social one that stands before it,
// hence Z and not Q.
test.each<[string, Partial<AuthenticatedUser>, UserMe | undefined, string]>([
  ['both names', { alias: 'Zed' }, { firstName: ' ada ', lastName: 'Berg' }, 'AB'],
  ['names of several words', {}, { firstName: 'Anna Maria', lastName: 'van Dam' }, 'AV'],
  ['a gap in the record, filled by the service', { firstName: 'Gus', lastName: 'Lind' }, { firstName: 'Otto', lastName: ' ' }, 'OL'],
  ['a first name alone', {}, { firstName: 'Mila May' }, 'M'],
  ['no record yet', { firstName: 'Gus' }, undefined, 'G'],
  ['an alias of three words', { alias: 'the brave one', verifiedCredentials: [mail] }, {}, 'TO'],
  ['a verified address', { email: 'other@ulvera.example', verifiedCredentials: [google, mail] }, {}, 'Z'],
  ['a social account', { verifiedCredentials: [google] }, {}, 'Q'],
  ['nothing at all', {}, {}, '?'],
])('initials with %s', (_, user, me, initials) => {
  expect(accountUserDataOf({ userId: 'u', ...user }, me).initials).toBe(initials)
})

test('blank texts are no picture and no tag', () => {
  expect(accountUserDataOf({ userId: 'u' }, { avatarUrl: ' ', username: '' })).toMatchObject({ avatarUrl: null, ulveraTag: null })
  expect(accountUserDataOf({ userId: 'u' }, { avatarUrl: '/a.png', username: ' ada ' })).toMatchObject({ avatarUrl: '/a.png', ulveraTag: 'ada' })
})
