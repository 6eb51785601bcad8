// @vitest-environment jsdom
import { act, cleanup, render, renderHook, screen } from '@testing-library/react'
import { useEffect } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { queryClient } from '@/api/query-client'
import { WEB_ORIGIN } from '@/navigation/pay-links'
import { isAutoLockSuppressed, useAppLockStore } from '@/session'
import { inApp } from '@/testing/in-app'
import { answerDialog, phone, systemDialog } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'
import { ProfileQrScreen } from './ProfileQrScreen'
import { useCameraPermission } from './use-camera-permission'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
// Stands in for the router: the screen is always focused, and a focus effect runs as a plain
// effect.
vi.mock('expo-router', () => ({ useIsFocused: () => true, useFocusEffect: (effect: () => void) => useEffect(effect, [effect]) }))

/**
 * Names just the parts of the phone that these tests steer. Setting sees plays a code coming
 * before the camera.
 */
const device = () => phone() as unknown as { pictures: { camera: string }; scanner: { sees: string; isOn: boolean } }
const button = (name: string) => screen.queryByRole('button', { name })
const draw = (props = {}) => {
  const onScanned = vi.fn()
  render(<ProfileQrScreen onClose={vi.fn()} onScanned={onScanned} {...props} />, inApp)
  return onScanned
}

beforeEach(() => {
  service.setToken('token')
  service.setUser({ userId: 'ada' })
  // Puts the profile straight into the cache, so that the tag is known at the first drawing.
  queryClient.setQueryData(['users', 'me'], { username: 'ada' })
  // The store outlives a single test, and the first one below locks it.
  useAppLockStore.setState({ isLocked: false })
})
afterEach(cleanup)

test('the camera is asked for twice at most, without locking the app, and counts once the settings give it', async () => {
  device().pictures.camera = 'ask'
  const { result, rerender } = renderHook(useCameraPermission, { initialProps: false })
  expect(systemDialog()).toBeNull()
  // Wanting the camera is not enough: while the app is locked, no dialog may appear.
  useAppLockStore.setState({ isLocked: true })
  rerender(true)
  expect(systemDialog()).toBeNull()
  useAppLockStore.setState({ isLocked: false })
  // Goes back to false first, so that the hook is told anew that the camera is wanted, now with
  // the lock open.
  rerender(false)
  rerender(true)
  expect([Boolean(systemDialog()), isAutoLockSuppressed()]).toEqual([true, true])
  await answerDialog("Don't allow")
  // The second refusal is the last: no dialog follows, and the auto lock is no longer held back.
  await answerDialog("Don't allow")
  expect([systemDialog(), isAutoLockSuppressed(), result.current]).toEqual([null, false, false])

  // Plays a trip to the system settings. The permission changes while the app is in the
  // background, and the hook has to notice on the return without being rendered anew by the test.
  act(() => void (phone().app.state = 'background'))
  device().pictures.camera = 'granted'
  act(() => void (phone().app.state = 'active'))
  expect(result.current).toBe(true)
})

test.each([
  ['a pay link of this app: its tag', ` ${WEB_ORIGIN}/pay/alice `, 'alice'],
  ['one of another site: as it stands', 'https://other.example/pay/alice', 'https://other.example/pay/alice'],
  ['any other text: without the blanks around it', ' memo 17 ', 'memo 17'],
])('a code hands over %s, and only the first one counts', (_, code, text) => {
  device().pictures.camera = 'granted'
  const onScanned = draw()
  // A blank reading must not count as the first one, or the real code after it would be dropped.
  act(() => void (device().scanner.sees = '  '))
  act(() => void (device().scanner.sees = code))
  act(() => void (device().scanner.sees = 'another'))
  expect(onScanned.mock.calls).toEqual([[text]])
})

// 'Receive' is a button of the tab switch, so it is found only with both tabs. The third case
// gives an initialTab that contradicts its mode, and the mode wins.
test.each([
  ['both tabs, the scanner first', {}, { camera: true, Flash: true, Share: false, Receive: true }],
  ['both tabs, the own code first', { initialTab: 'receive' }, { camera: false, Flash: false, Share: true, Receive: true }],
  ['the scanner alone', { mode: 'send', initialTab: 'receive' }, { camera: true, Flash: true, Share: false, Receive: false }],
  ['the own code alone', { mode: 'receive' }, { camera: false, Flash: false, Share: true, Receive: false }],
])('%s', (_, props, shown) => {
  device().pictures.camera = 'granted'
  draw(props)
  const there = (name: string) => Boolean(button(name))
  expect({ camera: device().scanner.isOn, Flash: there('Flash'), Share: there('Share'), Receive: there('Receive') }).toEqual(shown)
})

test.each([
  ['no tag: no code, and nothing to share', { firstName: 'Mila' }, 'Not set'],
  ['a tag that no link can hold', { username: 'mi-la' }, '@mi-la'],
  ['nothing known yet: nothing said', undefined, undefined],
])('%s', (_, me, tag) => {
  queryClient.clear()
  // Undefined data is not stored by setQueryData, so in the last case the profile stays unknown.
  queryClient.setQueryData(['users', 'me'], me)
  draw({ mode: 'receive' })
  expect(screen.queryByText(/^(Not set|@.*)$/)?.textContent).toBe(tag)
  expect(button('Share')?.getAttribute('aria-disabled')).toBe('true')
})
