// @vitest-environment jsdom
import { cleanup, render, screen } from '@testing-library/react'
import { useEffect } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useMe } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inApp } from '@/testing/in-app'
import { pass } from '@/testing/waiting'
import { KYC_READ_TAKES_MS, KYC_STATUS_POLL_MS } from '../rhythm'
import { KycPendingScreen } from './KycPendingScreen'
import { KycResultScreen } from './KycResultScreen'
import type { KycVerdict } from './verdict'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
const page = vi.hoisted(() => ({ isInFront: true }))
vi.mock('expo-router', () => ({
  // Runs the effect while the page is in front and its cleanup once it is not, as a change of
  // isInFront makes useEffect run again.
  useFocusEffect: (effect: () => () => void) => {
    const { isInFront } = page
    useEffect(() => (isInFront ? effect() : undefined), [isInFront, effect])
  },
}))

const TERMS = { status: 'rejected', applicationStatus: 'tosNotAccepted' }
const REVIEW = { status: 'pending', applicationStatus: 'pending' }
const APPROVED = { status: 'approved', applicationStatus: 'approved' }

const onSettled = vi.fn()
/**
 * The arrow is new at each drawing, so the screen has to cope with an onSettled that changes under
 * it.
 */
const wait = (currentVerdict: KycVerdict | null = null) => <KycPendingScreen currentVerdict={currentVerdict} onSettled={(...all) => onSettled(...all)} />
const reads = () => backend.asked.filter((call) => call === 'GET /kyc/rain/status').length
const show = (isInFront: boolean, redraw: (page: React.ReactElement) => void) => {
  // Set before drawing, because the mock reads it while rendering.
  page.isInFront = isInFront
  redraw(wait())
}

beforeEach(() => {
  vi.useFakeTimers()
  onSettled.mockReset()
  queryClient.clear()
  page.isInFront = true
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test('it asks at once and every 20 seconds, and tells how often', async () => {
  startBackend({ 'GET /kyc/rain/status': REVIEW })
  render(wait(), inApp)
  // Ten milliseconds are enough for the first read to be answered, long before the next one is
  // due.
  await pass(10)
  screen.getByText('Still pending · checked 1 time')
  await pass(KYC_STATUS_POLL_MS)
  screen.getByText('Still pending · checked 2 times')
  expect(reads()).toBe(2)
})

test('a read that fails says nothing', async () => {
  startBackend({ 'GET /kyc/rain/status': new Error('offline') })
  render(wait(), inApp)
  await pass(10)
  // The failed read is not counted: the text is still the one from before any answer.
  screen.getByText('Checking status…')
  startBackend({ 'GET /kyc/rain/status': APPROVED })
  await pass(KYC_STATUS_POLL_MS)
  expect(onSettled).toHaveBeenCalledWith('approved', APPROVED)
})

test('it ends once, although the end changes what it is given', async () => {
  startBackend({ 'GET /kyc/rain/status': APPROVED })
  const { rerender } = render(wait(), inApp)
  await pass(10)
  rerender(wait('approved'))
  // Three more intervals would show in reads() if the polling went on.
  await pass(3 * KYC_STATUS_POLL_MS)
  expect(onSettled).toHaveBeenCalledOnce()
  expect(reads()).toBe(1)
})

test('a person’s record that does not come holds no verdict back for long', async () => {
  startBackend({ 'GET /kyc/rain/status': APPROVED, 'GET /users/me': () => new Promise(() => {}) })
  // Home keeps the person's record in use, so that the verdict has a pending read of it to wait
  // for.
  const Home = () => <>{useMe().status}</>
  render([<Home key="home" />, <div key="wait">{wait()}</div>], inApp)
  // Just short of the limit the verdict is still held. 100 ms past it, it is told without the
  // record.
  await pass(KYC_READ_TAKES_MS - 100)
  expect(onSettled).not.toHaveBeenCalled()
  await pass(200)
  expect(onSettled).toHaveBeenCalledWith('approved', APPROVED)
})

test('nothing is asked from beneath another page, and a late answer from before is not heard', async () => {
  // Holds the resolver of the first read, so that the test can answer it after the page has been
  // away.
  let answerLate = (_: object) => {}
  startBackend({ 'GET /kyc/rain/status': () => new Promise((resolve) => (answerLate = resolve)) })
  const { rerender } = render(wait(), inApp)
  await pass(10)
  show(false, rerender)
  await pass(2 * KYC_STATUS_POLL_MS)
  expect(reads()).toBe(1)
  startBackend({ 'GET /kyc/rain/status': REVIEW })
  show(true, rerender)
  // An approval asked for before the page was covered arrives now. Heard, it would settle the
  // wait; instead the count starts anew with the one fresh read.
  answerLate(APPROVED)
  await pass(10)
  expect(onSettled).not.toHaveBeenCalled()
  screen.getByText('Still pending · checked 1 time')
})

test('the issuer may note an acceptance late, six times', async () => {
  startBackend({ 'GET /kyc/rain/status': TERMS })
  render(wait('terms'), inApp)
  // Reads fall at 0, 20, 40, 60, 80 and 100 seconds: six answers of open terms are borne, and the
  // seventh, at 120, settles.
  await pass(5 * KYC_STATUS_POLL_MS + 10)
  expect(onSettled).not.toHaveBeenCalled()
  await pass(KYC_STATUS_POLL_MS)
  expect(onSettled).toHaveBeenCalledWith('terms', TERMS)
})

test('a refusal that is not final ends the wait, too', async () => {
  const refused = { status: 'rejected', applicationStatus: 'rejected', applicationReason: 'nameMismatch', terminal: false }
  startBackend({ 'GET /kyc/rain/status': refused })
  render(wait(), inApp)
  await pass(10)
  // No verdict is named for such a refusal, so null goes along with the whole status.
  expect(onSettled).toHaveBeenCalledWith(null, refused)
})

test('the reasons for it show, also while the result closes and all is forgotten', () => {
  const result = (reason: string | null) => <KycResultScreen verdict={null} reason={reason} onDone={() => {}} onRetry={() => {}} />
  const { rerender } = render(result('nameMismatch'), inApp)
  // The reason turns null as it does when the store is cleared, yet the text already shown must
  // stay.
  rerender(result(null))
  screen.getByText('The name did not match your document')
})

test('whoever has accepted nothing is led to the terms at once', async () => {
  startBackend({ 'GET /kyc/rain/status': TERMS })
  // Without a verdict of terms beforehand there is no acceptance to wait for, so the first read
  // settles.
  render(wait(), inApp)
  await pass(10)
  expect(onSettled).toHaveBeenCalledWith('terms', TERMS)
})
