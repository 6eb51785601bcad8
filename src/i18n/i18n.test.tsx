// @vitest-environment jsdom
import { act, render } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { phone } from '@/testing/phone'
import { changeAppLanguage, codeText, i18n, resolveDeviceLocale, TranslatedRichText, translate as t, useTranslation } from '.'

/**
 * The tests write to this object to change what `resolveDeviceLocale` finds on the device.
 */
const { locales } = phone()

// The `i18n` instance is shared by the whole module and some tests leave it in Greek, so each test
// waits here until English is back.
beforeEach(() => changeAppLanguage('en'))

// The first preference alone decides, and by its language, not its region: "de-GR, el" gives
// English although Greek comes second.
test.each([
  ['el-CY, en', 'el'],
  ['de-GR, el', 'en'],
  ['en-GR, el-GR', 'en'],
  ['?', 'en'],
])('a device that prefers "%s" starts in %s', (languages, expected) => {
  locales.languages = languages
  expect(resolveDeviceLocale()).toBe(expected)
})

// i18next looks for the key with its plural ending first and for the bare key after that, which is
// how a count of 1 finds "1 passkey". The long name holds a tag, a placeholder, a nesting call and
// the replacement pattern `$&`, and all of them must come out as typed.
test.each([
  ['a count chooses the form and stays a plain number', 'kyc.pending.statusChecked', { count: 1200 }, 'Still pending · checked 1200 times'],
  ['one has its own form', 'kyc.pending.statusChecked', { count: 1 }, 'Still pending · checked 1 time'],
  ['the bare key serves one where it has no form', 'profile.backupAccess.passkeyCount', { count: 1 }, '1 passkey'],
  ['none counts as several', 'profile.backupAccess.passkeyCount', { count: 0 }, '0 passkeys'],
  [
    'a value goes in as it is',
    'send.addFriend.success.body',
    { name: '<b>{{name}} $t(home.title) $& & Co' },
    '<b>{{name}} $t(home.title) $& & Co has been added to your friends',
  ],
  ['a group is not a text', 'dynamic.errors', {}, 'dynamic.errors'],
  ['a missing text shows its key', 'home.nothing', {}, 'home.nothing'],
])('%s', (_, key, options, text) => {
  // The typed `translate` would refuse the last two keys, since neither names a text.
  expect(i18n.t(key, options)).toBe(text)
})

// The expected text of the first row is looked up while the table is built, before `beforeEach`
// has run. The colon row relies on `nsSeparator: false`; otherwise i18next would take what stands
// before the colon for a namespace.
test.each([
  ['has its text', 'unauthorized', 'Else', i18n.t('dynamic.errors.unauthorized')],
  ['may hold a colon', 'a:b', 'a:b', 'a:b'],
  ['has no text where the default is empty', 'nobody knows', '', ''],
])('a code from outside %s', (_, code, otherwise, text) => {
  expect(codeText(t, 'dynamic.errors', code, otherwise)).toBe(text)
})

test('a mistyped key does not compile', () => {
  const tab = 'earm' as string
  // @ts-expect-error There is no such text.
  t('home.titel')
  // @ts-expect-error Any tab at all may have no text.
  t(`home.tabs.${tab}`)
  // A union of known tabs gives a union of whole keys, and both are in `TextKey`.
  t(`home.tabs.${'earn' as 'earn' | 'invest'}`)
})

test('a forgotten value is found in development, and one that is undefined is an empty text', () => {
  expect(() => t('cards.spendingLimit.setSubtitle')).toThrow('amount')
  // `translate` copies its options with a spread, which keeps a name whose value is undefined. So
  // `'amount' in values` holds and `failWithout` answers with an empty text instead of throwing.
  expect(t('cards.spendingLimit.setSubtitle', { amount: undefined })).toBe('Spent this month: ')
})

test('Greek borrows what it lacks from English, and other languages are English', async () => {
  await changeAppLanguage('el')
  expect([i18n.t('deposit.sections.otherWays'), i18n.t('signIn.continue')]).toEqual(['OTHER WAYS', 'Συνέχεια'])
  // "fr" is no app language, so `changeAppLanguage` asks i18next for "en" instead.
  await changeAppLanguage('fr')
  expect(i18n.language).toBe('en')
})

test('a mounted text changes with the language, and what a person typed is never a tag or a placeholder', async () => {
  function Notice() {
    const { t } = useTranslation()
    return (
      <p title={t('signIn.continue')}>
        <TranslatedRichText i18nKey="send.recipientDetails.deleteConfirmBody" values={{ name: '</primary>{{name}} & Co' }} components={{ primary: <b /> }} />
      </p>
    )
  }
  // Mounted once for both checks, so the Greek text below can only come from a redraw.
  const { container } = render(<Notice />)
  expect(container.innerHTML).toBe('<p title="Continue"><b>&lt;/primary&gt;{{name}} &amp; Co</b> will be removed from your saved list</p>')
  // `act` waits for the language change and lets React finish the redraw before the markup is
  // read.
  await act(() => changeAppLanguage('el'))
  expect(container.innerHTML).toBe('<p title="Συνέχεια">Ο/Η <b>&lt;/primary&gt;{{name}} &amp; Co</b> θα αφαιρεθεί από τη λίστα σας</p>')
})
