// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inApp } from '@/testing/in-app'
import { pass } from '@/testing/waiting'
import { useDueKycStore } from '../due-store'
import { KycDocumentStep, KycFaceStep } from '.'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('expo-router', () => ({ useIsFocused: () => true, useSegments: () => [] }))

/**
 * The device as the mocks see it. They read it at each call, so a test can change the permission
 * or start refusing uploads halfway through.
 */
const phone = vi.hoisted(() => ({ permission: 'ask', asked: 0, left: [] as string[], sent: [] as string[], refuses: false, pressBack: (): boolean => false }))
vi.mock('@/navigation/use-back-rules', () => ({ useBackRules: (answer: () => boolean) => void (phone.pressBack = answer) }))
// Counts the requests and answers with whatever permission the test has set.
vi.mock('@/platform/camera-permission', () => ({
  cameraPermission: () => phone.permission,
  requestCameraPermission: async () => ((phone.asked += 1), phone.permission),
}))
// The module stays real except for the camera and the discarding. The camera becomes a button
// named after its title, so a test finds the side by its text and takes the photo with one click.
vi.mock('../../capture', async (original) => ({
  ...(await original<object>()),
  discardCapture: (uri: string) => phone.left.push(uri),
  KycCameraCaptureScreen: ({ title, onCapture }: { title: string; onCapture: (uri: string, type: string) => void }) => (
    <button onClick={() => onCapture(`file://${title}`, 'image/jpeg')}>{title}</button>
  ),
}))
// The parameters are noted before the refusal is thrown, so `sent` also holds the uploads that
// failed.
vi.mock('@/api/client/upload', () => ({
  uploadWithAuth: async (uri: string, _: string, { parameters }: { parameters: Record<string, string> }) => {
    phone.sent.push(Object.values(parameters).join(' '))
    if (phone.refuses) throw new ApiError(422, 'Too dark', null)
    return {}
  },
}))

const step = { onBack: vi.fn(), onContinue: vi.fn(), onExit: vi.fn() }
/**
 * The 450 ms let the upload settle but are shorter than the stay of the success page, so a test
 * can still look at that page afterwards.
 */
const press = async (name: string | RegExp) => {
  fireEvent.click(screen.getByRole('button', { name }))
  await pass(450)
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  Object.assign(phone, { permission: 'granted', asked: 0, left: [], sent: [], refuses: false })
  queryClient.clear()
  // This country has to turn up in every upload, as the issuing country of the paper.
  useDueKycStore.getState().set({ country: 'GR' })
  step.onContinue.mockClear()
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test('both sides of a card are handed in, again after a refusal, and none stays on the device', async () => {
  startBackend()
  render(<KycDocumentStep {...step} />, inApp)
  await press(/Driver/)
  await press(/front of your ID/)
  // Only the back is refused. The front has already arrived, and yet "Try again" begins with it.
  phone.refuses = true
  await press(/back of your ID/)
  phone.refuses = false
  screen.getByText('Too dark')
  await press('Try again')
  await press(/front of your ID/)
  await press(/back of your ID/)
  screen.getByText('Document uploaded')
  expect(step.onContinue).not.toHaveBeenCalled()
  await pass(1200)
  expect(step.onContinue).toHaveBeenCalledOnce()
  // Front, refused back, front, back: four uploads, and four photos discarded, because discarding
  // happens after a failure as well.
  const sides = ['ID_CARD GR id-card-front.jpg FRONT_SIDE', 'ID_CARD GR id-card-back.jpg BACK_SIDE']
  expect([phone.sent, phone.left.length]).toEqual([[...sides, ...sides], 4])
})

test("the phone's Back leads from the back of a card to its front, then to the choice, then out", async () => {
  startBackend()
  render(<KycDocumentStep {...step} />, inApp)
  await press(/Driver/)
  await press(/front of your ID/)
  // After the front has been sent, the camera waits for the back. The first press returns to the
  // front, the second to the list, and there the step has no rule left, so the last press is let
  // through.
  for (const shown of [/front of your ID/, /Driver/]) {
    act(() => void phone.pressBack())
    screen.getByRole('button', { name: shown })
  }
  expect(phone.pressBack()).toBe(false)
})

test('a refused camera is asked for once', async () => {
  // Not `granted`, so the refused page appears. The second that passes shows that drawing anew
  // does not ask again.
  phone.permission = 'askAgain'
  render(<KycFaceStep {...step} />, inApp)
  await pass(1000)
  expect(phone.asked).toBe(1)
  await press('Continue verification later')
  expect(step.onExit).toHaveBeenCalledOnce()
})

// Completing fails with the same error in both rows, and the status read afterwards makes the
// difference: `pending` means the request had got through and counts as success, `not_started`
// shows the error.
test.each([
  ['was lost on its way back', 'pending', true],
  ['was a refusal', 'not_started', false],
])('the end of the check whose answer %s', async (_, status, isEnd) => {
  startBackend({ 'POST /kyc/complete': new ApiError(500, 'Not today', null), 'GET /kyc/status': { status } })
  render(<KycFaceStep {...step} />, inApp)
  await pass()
  await press(/make sure/)
  await pass(1200)
  if (!isEnd) {
    screen.getByText('Not today')
    // The retry gets a good answer, so both rows meet at the same success page.
    backend.answers['POST /kyc/complete'] = { status: 'pending' }
    await press('Try again')
  }
  screen.getByText('Identity submitted')
  expect(phone.pressBack(), 'nobody goes back to steps that take nothing any more').toBe(true)
  await pass(1200)
  expect(step.onContinue).toHaveBeenCalledOnce()
  // One selfie, even in the row where completing took two attempts.
  expect(phone.sent).toEqual(['SELFIE GR selfie.jpg'])
})
