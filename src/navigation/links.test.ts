// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { phone } from '@/testing/phone'

// Has to be in place before the imports below load anything that uses the wallet service.
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const { useSessionSkipStore } = await import('@/session')
const { redirectSystemPath } = await import('./incoming-links')
const { buildDepositQrLink, parseDepositQrLink, WEB_ORIGIN } = await import('./pay-links')
const { openSupportMail } = await import('./support-mail')

const linksOut = phone().linksOut

beforeEach(() => {
  useSessionSkipStore.setState({ authInProgress: false, signUpIntent: false })
  Object.assign(linksOut, { hasMailApp: true, opened: [] })
})

const host = WEB_ORIGIN.replace('http://', '')

test.each([
  [' @Alice_1 ', '/pay/Alice_1'],
  ['@@bob', '/pay/bob'],
  ['Not set', undefined],
  ['bob.smith', undefined],
  ['άννα', undefined],
  ['@', undefined],
])('the pay link of "%s" ends in %s', (tag, path) => expect(buildDepositQrLink(tag)).toBe(path && WEB_ORIGIN + path))

// The host has to match as a whole but in any case, so 'me@' before it is refused. '50%' cannot be
// decoded and comes back as it was.
test.each([
  [`${WEB_ORIGIN.toUpperCase()}/PAY/alice/more?x=1`, 'alice'],
  [` https://${host}/pay/a%20b `, 'a b'],
  [`https://${host}/pay/50%`, '50%'],
  ['https://elsewhere.example/pay/alice', undefined],
  [`https://me@${host}/pay/alice`, undefined],
  [`https://${host}/x/pay/alice`, undefined],
  [`${host}/pay/alice`, undefined],
])('scanning %s gives %s', (text, tag) => expect(parseDepositQrLink(text)).toBe(tag))

// The handle is encoded without being decoded first, which turns a%20b into a%2520b. 'pay/' counts
// only in lower case, at the start or after a slash, so /repay and /Pay stay as they are.
test.each([
  ['https://ulvera.example/pay/Bob_2', '/send/search?q=Bob_2'],
  ['ulvera://pay/alice?x=1', '/send/search?q=alice'],
  ['/pay/a b', '/send/search?q=a%20b'],
  ['/pay/a%20b', '/send/search?q=a%2520b'],
  ['/pay/', '/pay/'],
  ['/Pay/alice', '/Pay/alice'],
  ['/repay/alice', '/repay/alice'],
  ['ulvera://', 'ulvera://'],
])('a link to %s opens %s', (path, opened) => expect(redirectSystemPath({ path, initial: false })).toBe(opened))

// The flags are still set for the second link, but the pay rewrite runs first and leaves no bare
// address.
test('the bare address comes back to a sign-in that is under way', () => {
  useSessionSkipStore.setState({ authInProgress: true, signUpIntent: true })
  expect(redirectSystemPath({ path: 'ulvera://', initial: false })).toBe('/sign-in?intent=signup')
  expect(redirectSystemPath({ path: 'ulvera://pay/bob', initial: false })).toBe('/send/search?q=bob')
})

// A space is %20 in the mail address and a plus sign in the browser's, because URLSearchParams
// writes it that way.
test('a mail to support goes to the mail app, or to the browser where there is none', async () => {
  await openSupportMail()
  linksOut.hasMailApp = false
  await openSupportMail('tx 1')
  const [mail, page] = linksOut.opened
  expect(mail).toBe('mailto:support@ulvera.example?subject=Ulvera%20support')
  expect(page).toMatch(/\?view=cm&to=support%40ulvera.example&su=Ulvera\+transaction\+tx\+1$/)
})
