// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useToastStore } from '@/ui/toast-store'
import { i18n, type AppLanguage } from '@/i18n'
import { inApp } from '@/testing/in-app'
import { pass } from '@/testing/waiting'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
/**
 * Mocks are lifted to the top of the file, so this holder is hoisted too and exists when the fake
 * avatar module needs it.
 */
const upload = vi.hoisted(() => ({ tell: (_: string) => {} }))
vi.mock('../avatar', () => ({
  ProfileChangeAvatarDrawer: () => null,
  useAvatarUpload: ({ onError }: { onError: (message: string) => void }) => {
    // Catches the handler that IdentitySection passes in, so a test can report a problem without
    // any upload.
    upload.tell = onError
    return { isUploading: false }
  },
}))

/**
 * Loaded only here, with the fakes above in place.
 */
const { IdentitySection } = await import('./IdentitySection')
const { ProfileLanguageDrawer } = await import('./ProfileLanguageDrawer')

beforeEach(async () => {
  await i18n.changeLanguage('en')
  // Comes after the awaited change of language, so that step does not depend on a clock that
  // stands still.
  vi.useFakeTimers()
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test.each([
  ['the same one again changes nothing', 'Too large', [true, false]],
  ['another one begins anew', 'Wrong kind', [true, true]],
])('what went wrong with a picture stays for three seconds: %s', async (_, second, shown) => {
  render(<IdentitySection />, inApp)
  const isToldAfter = async (ms: number) => {
    await pass(ms)
    return useToastStore.getState().current !== null
  }
  act(() => upload.tell('Too large'))
  await pass(1000)
  act(() => upload.tell(second))
  // The looks fall at 2900 and 3100 ms. The same message keeps its first end at 3000, so it is
  // seen once and then gone. Another one, told at 1000, lasts until 4000 and is seen both times.
  // The look below, at 6100, finds neither.
  expect([await isToldAfter(1900), await isToldAfter(200)]).toEqual(shown)
  expect(await isToldAfter(3000)).toBe(false)
})

const search = () => screen.getByRole<HTMLInputElement>('textbox')

test('a search in a drawer outlasts a choice, and ends when the drawer is dismissed', async () => {
  const onSelect = vi.fn<(code: AppLanguage) => void>()
  let open = () => {}
  function Page() {
    const [isOpen, setOpen] = useState(true)
    // Hands the setter out of the component, so that the test can open the drawer again.
    open = () => setOpen(true)
    return <ProfileLanguageDrawer open={isOpen} onOpenChange={setOpen} selectedCode="en" onSelect={onSelect} />
  }
  // A second before and a second after let the drawer finish leaving and arriving.
  const reopen = async () => {
    await pass(1000)
    act(open)
    await pass(1000)
  }
  render(<Page />, inApp)
  await pass(1000)
  // The spaces around the code must not keep it from being found.
  fireEvent.change(search(), { target: { value: ' EL ' } })
  expect(screen.queryByText('English')).toBeNull()
  fireEvent.click(screen.getByText('Ελληνικά'))
  expect(onSelect.mock.calls).toEqual([['el']])

  await reopen()
  expect(search().value).toBe(' EL ')
  fireEvent.change(search(), { target: { value: 'x' } })
  expect(screen.getByText('No results')).toBeTruthy()
  // Several buttons may be named Close; the last one is pressed.
  fireEvent.click(screen.getAllByRole('button', { name: 'Close' }).at(-1)!)

  await reopen()
  // The dismissal cleared the search, whereas the choice before it had left ' EL ' in place.
  expect(search().value).toBe('')
  expect(screen.getByText('English')).toBeTruthy()
})
