// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
// Compiled ahead, so that the first start of the app fits into a test's time.
import './profile-store'
import { phone } from '@/testing/phone'

/**
 * Where the storage behind the store ends up in this environment, so a test can fill it before a
 * start and read it afterwards.
 */
const KEPT = 'secure/profile-storage'

beforeEach(() => {
  localStorage.clear()
  // The next import builds a new store with its starting values, and `chosenMeanwhile` is false
  // again. Without this a choice from one test would win in the next.
  vi.resetModules()
})

/**
 * Encoded twice: `value` is itself the JSON text that the persist middleware wrote.
 */
const keep = (value: string) => localStorage.setItem(KEPT, JSON.stringify({ value, options: null }))

/**
 * Both modules are imported after the reset, so the store changes the language of the very `i18n`
 * that `shown` reads.
 */
async function startApp() {
  const { i18n } = await import('@/i18n')
  const { useProfileStore } = await import('./profile-store')
  return {
    useProfileStore,
    settled: () => vi.waitFor(() => expect(useProfileStore.persist.hasHydrated()).toBe(true)),
    shown: () => [i18n.language, useProfileStore.getState().languageCode],
  }
}

test('a chosen language is there again after a restart', async () => {
  const before = await startApp()
  await before.settled()
  before.useProfileStore.getState().setLanguageCode('el')
  await vi.waitFor(() => expect(before.shown()).toEqual(['el', 'el']))
  // The write must have landed before the restart, or there would be nothing to read back.
  await vi.waitFor(() => expect(localStorage.getItem(KEPT)).toContain('el'))

  // Memory is dropped while `localStorage` stays, as in a restart.
  vi.resetModules()
  const after = await startApp()
  await vi.waitFor(() => expect(after.shown()).toEqual(['el', 'el']))
})

test('a choice made before the stored one arrives wins', async () => {
  keep('{"state":{"languageCode":"el"},"version":0}')
  const { useProfileStore, settled, shown } = await startApp()
  // Comes before `settled`, so the stored "el" arrives second and `join` keeps the state as it is.
  useProfileStore.getState().setLanguageCode('en')
  await settled()
  expect(shown()).toEqual(['en', 'en'])
})

// "fr" fails `isAppLanguage`, so `join` ignores it and the "el" of the device remains.
test("an unknown language in the storage leaves the device's", async () => {
  localStorage.setItem('device', JSON.stringify({ locales: { languages: 'el', region: '' } }))
  keep('{"state":{"languageCode":"fr"},"version":0}')
  const { settled, shown } = await startApp()
  await settled()
  expect(shown()).toEqual(['el', 'el'])
})

test("a storage that refuses leaves the device's language, and the chosen one comes once it answers", async () => {
  keep('{"state":{"languageCode":"en"},"version":0}')
  localStorage.setItem('device', JSON.stringify({ secureStorage: { refuses: '*', hangs: '' }, locales: { languages: 'el', region: '' } }))
  const { useProfileStore, settled, shown } = await startApp()
  // Gives the refused read a turn to fail before the language is looked at.
  await new Promise((resolve) => setTimeout(resolve))
  expect(shown()).toEqual(['el', 'el'])
  phone().secureStorage.refuses = ''
  // Touches the store without choosing a language. `chosenMeanwhile` stays false, so the stored
  // "en" may still replace "el".
  useProfileStore.getState().setAutoLock('1min')
  await settled()
  expect(shown()).toEqual(['en', 'en'])
})

test('the next person finds the language of the device, and no auto-lock time of the last one', async () => {
  const { useProfileStore, settled, shown } = await startApp()
  await settled()
  useProfileStore.getState().setLanguageCode('el')
  useProfileStore.getState().setAutoLock('30min')
  const { cleanUpSession } = await import('@/session/session-end')
  // Runs what the store registered for the end of a session. That resets `autoLock` to "5min" but
  // holds no `languageCode`, so "el" stays.
  cleanUpSession()
  await vi.waitFor(() => expect([...shown(), useProfileStore.getState().autoLock]).toEqual(['el', 'el', '5min']))
})
