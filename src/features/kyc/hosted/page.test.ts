// @vitest-environment jsdom
import { afterEach, expect, test, vi } from 'vitest'
import { TERMS_RELAY } from '../issuer/terms/terms-script'
import { RAIN_HOSTED_INJECTION } from './check-script'
import { nextPageState, readPageMessage, type PageEvent, type PageState } from './page-state'

/**
 * The code is null unless a row names one. nextPageState turns 'camera-error' into the reason
 * 'camera' and a page error with another code, or without one, into 'generic'.
 */
const said = (method: string, code: string | null = null): PageEvent => ({ does: 'say', method, code })

// A row holds the end of the test's name, the events in their order, and the state after the last
// one. Order matters: after a failure, only 'begin again' leads on.
test.each<[string, PageEvent[], PageState]>([
  ['has loaded without a word', [{ does: 'load' }], { is: 'silent' }],
  ['stays silent', [{ does: 'load' }, { does: 'stay silent' }], { is: 'open' }],
  ['speaks before it has loaded', [said('idCheck.onReady'), { does: 'load' }], { is: 'open' }],
  ['cannot use the camera', [said('idCheck.onError', 'camera-error')], { is: 'failed', why: 'camera' }],
  ['has another problem', [said('idCheck.onReady'), said('idCheck.onError')], { is: 'failed', why: 'generic' }],
  ['shows its error page', [said('rain.pageError')], { is: 'failed', why: 'generic' }],
  ['fails to load, which ends its loading', [{ does: 'fail to load' }, { does: 'load' }], { is: 'failed', why: 'generic' }],
  ['dies, and its successor loads beneath the news', [{ does: 'die' }, { does: 'load' }, said('idCheck.onReady')], { is: 'failed', why: 'rendererGone' }],
  ['is opened again', [{ does: 'die' }, { does: 'begin again' }], { is: 'loading' }],
])('a page that %s', (_, events, state) => {
  // The events are folded from 'loading', each state going into the next call. So load gives
  // 'silent', and 'stay silent' then reaches the last line of nextPageState and gives 'open'.
  expect(events.reduce(nextPageState, { is: 'loading' })).toEqual(state)
})

// In the second row the text is valid JSON, but taking fields out of null throws, so the catch
// answers for it as it does for broken JSON.
test.each([
  ['no JSON', 'hello', null],
  ['nothing', 'null', null],
  ['no method', '{"code":"x"}', null],
  ['an empty method', '{"method":""}', null],
  ['more than a code', '{"method":"idCheck.onError","code":{"name":"Ada"},"reason":"Ada"}', { method: 'idCheck.onError', code: null }],
])('of a message with %s, only what is known goes further', (_, text, message) => {
  expect(readPageMessage(text)).toEqual(message)
})

/**
 * The bridge is optional in this type, so that a test can run without it, add it later and delete
 * it again.
 */
const page = window as unknown as { ReactNativeWebView?: { postMessage: (text: string) => void } }

// The window and the clock are shared by the tests here. A bridge left behind would let the next
// script send at once, without having to wait.
afterEach(() => {
  delete page.ReactNativeWebView
  vi.useRealTimers()
})

// The messages are posted while there is no bridge, so this covers the waiting as well as the
// choice of what is passed on.
test('the scripts pass on what their pages say, once the app can hear it, and nothing else', () => {
  vi.useFakeTimers()
  // The fake clock has to be in place before this, or the retries would run on real time. An eval
  // gives the value of the last statement, which is the closing `true` of the script. Both scripts
  // listen on the same window, so each hears the messages meant for the other.
  for (const script of [RAIN_HOSTED_INJECTION, TERMS_RELAY]) expect(window.eval(script)).toBe(true)
  const terms = { type: 'rain.kyc.terms.lifecycle', data: { state: 'ready' } }
  const loop: Record<string, unknown> = { method: 'idCheck.onLoop' }
  // An object that holds itself makes JSON.stringify throw. In pageScript this happens before the
  // push, so the queue is left as it was.
  loop.error = loop
  for (const data of [
    { method: 'idCheck.onError', code: 'camera-error', reason: '' },
    terms,
    'hello',
    null,
    { method: 'other' },
    { type: 'rain.kyc.terms.submit' },
    loop,
  ])
    window.dispatchEvent(new MessageEvent('message', { data }))

  // Only now is there a bridge. pageScript tries again every 100 ms, so one second of the fake
  // clock is more than enough.
  const heard: unknown[] = []
  page.ReactNativeWebView = { postMessage: (text) => heard.push(JSON.parse(text)) }
  vi.advanceTimersByTime(1000)
  // Two of the seven messages arrive, each once and in the order in which they were posted.
  expect(heard).toEqual([{ method: 'idCheck.onError', code: 'camera-error', reason: null, error: null }, terms])
})
