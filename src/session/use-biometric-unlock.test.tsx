// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { answerDialog, phone, systemDialog } from '@/testing/phone'

// The factory hands over a module that lives in the tests, so the hook and the test talk to one
// and the same fake.
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const { readLocalBiometricFlag, saveBiometricEnabledLocally } = await import('./biometric-choice')
const { useBiometricUnlock } = await import('./use-biometric-unlock')

const { app, biometrics, linksOut } = phone()

/**
 * Waits for the first probe to land, since until then available, isFace and enabled all read
 * false.
 */
async function open() {
  const { result } = renderHook(useBiometricUnlock)
  await waitFor(() => expect(result.current.available).toBe(true))
  return result
}

// The phone is made once for the whole module, so what one test changes, such as enrolled = false,
// would leak into the next.
beforeEach(() => {
  document.body.replaceChildren()
  localStorage.clear()
  Object.assign(biometrics, { enrolled: true, kinds: 'face' })
  Object.assign(linksOut, { opened: [] })
  app.state = 'active'
})

test('the switch turns on once the system has recognised the person, and off without a question', async () => {
  const biometric = await open()
  expect(biometric.current).toMatchObject({ isFace: true, enabled: false })
  let change: Promise<boolean>
  // The promise is kept and not awaited, as toggle stays pending until the dialog is answered.
  act(() => void (change = biometric.current.toggle(true)))
  expect(biometric.current.isBusy).toBe(true)
  await answerDialog('Recognise me')
  await act(async () => expect(await change).toBe(true))
  expect(biometric.current).toMatchObject({ enabled: true, isBusy: false })
  await act(async () => expect(await biometric.current.toggle(false)).toBe(true))
  expect(await readLocalBiometricFlag()).toBe(false)
  expect(biometric.current.enabled).toBe(false)
})

test('who cancels has not chosen, and is not sent to the settings', async () => {
  const biometric = await open()
  let change: Promise<boolean>
  act(() => void (change = biometric.current.toggle(true)))
  await answerDialog('Cancel')
  await act(async () => expect(await change).toBe(false))
  // The probe found somebody enrolled, so toggle offers no settings, whatever the error was.
  expect(systemDialog()).toBeNull()
  expect(await readLocalBiometricFlag()).toBeNull()
})

test('a device that knows nobody leads to the settings, and is looked at again on the return', async () => {
  biometrics.enrolled = false
  await saveBiometricEnabledLocally(true)
  const biometric = await open()
  // The stored choice is on, but enabled is chosen && enrolled, here true && false.
  expect(biometric.current.enabled).toBe(false)
  // Resolves before the settings dialog is answered, because toggle does not wait for that offer.
  await act(async () => expect(await biometric.current.toggle(true)).toBe(false))
  await answerDialog('Open settings')
  expect(linksOut.opened).toEqual(['settings'])
  biometrics.enrolled = true
  await saveBiometricEnabledLocally(true)
  act(() => void (app.state = 'background'))
  // Becoming active starts another probe, which now finds true && true.
  act(() => void (app.state = 'active'))
  await waitFor(() => expect(biometric.current.enabled).toBe(true))
})
