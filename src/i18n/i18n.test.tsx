// @vitest-environment jsdom
import { act, render } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { phone } from '@/testing/phone'
import { changeAppLanguage, i18n, resolveDeviceLocale, TranslatedRichText, useTranslation } from '.'

const { locales } = phone()

beforeEach(() => changeAppLanguage('en'))

test.each([
  ['el-CY, en', 'el'],
  ['de-GR, el', 'en'],
  ['en-GR, el-GR', 'en'],
  ['?', 'en'],
])('a device that prefers "%s" starts in %s', (languages, expected) => {
  locales.languages = languages
  expect(resolveDeviceLocale()).toBe(expected)
})

test.each([
  ['a count chooses the form and stays a plain number', 'kyc.pending.statusChecked', { count: 1200 }, 'Still pending · checked 1200 times'],
  ['one has its own form', 'kyc.pending.statusChecked', { count: 1 }, 'Still pending · checked 1 time'],
  ['the bare key serves one where it has no form', 'profile.backupAccess.passkeyCount', { count: 1 }, '1 passkey'],
  ['none counts as several', 'profile.backupAccess.passkeyCount', { count: 0 }, '0 passkeys'],
  ['a value goes in as it is', 'send.addFriend.success.body', { name: '<b>{{name}} $t(home.title) $& & Co' }, '<b>{{name}} $t(home.title) $& & Co has been added to your friends'],
  ['a group is not a text', 'dynamic.errors', {}, 'dynamic.errors'],
  ['a code from outside may hold a colon', 'kyc.rejection.a:b', { defaultValue: 'a:b' }, 'a:b'],
  ['an empty default stays empty', 'plans.rows.support.subtitle', { defaultValue: '' }, ''],
  ['a missing text shows its key', 'home.nothing', {}, 'home.nothing'],
])('%s', (_, key, options, text) => {
  expect(i18n.t(key, options)).toBe(text)
})

test('Greek borrows what it lacks from English, and other languages are English', () => {
  changeAppLanguage('el')
  expect([i18n.t('deposit.sections.otherWays'), i18n.t('signIn.continue')]).toEqual(['OTHER WAYS', 'Συνέχεια'])
  changeAppLanguage('fr')
  expect(i18n.language).toBe('en')
})

test('a mounted text changes with the language at once, and what a person typed is never a tag or a placeholder', () => {
  function Notice() {
    const { t } = useTranslation()
    return (
      <p title={t('signIn.continue')}>
        <TranslatedRichText i18nKey="send.recipientDetails.deleteConfirmBody" values={{ name: '</primary>{{name}} & Co' }} components={{ primary: <b /> }} />
      </p>
    )
  }
  const { container } = render(<Notice />)
  expect(container.innerHTML).toBe('<p title="Continue"><b>&lt;/primary&gt;{{name}} &amp; Co</b> will be removed from your saved list</p>')
  act(() => changeAppLanguage('el'))
  expect(container.innerHTML).toBe('<p title="Συνέχεια">Ο/Η <b>&lt;/primary&gt;{{name}} &amp; Co</b> θα αφαιρεθεί από τη λίστα σας</p>')
})
