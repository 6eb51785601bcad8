import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { changeAppLanguage, isAppLanguage, resolveDeviceLocale, type AppLanguage } from '@/i18n'
import { persistedIn } from '@/platform/persisted-in'
import { secureStorage } from '@/platform/secure-texts'
import type { AutoLockKey } from '@/session'
import { onSessionEnd } from '@/session/session-end'

/** What is shown where nobody else knows the person's details, and choices that last until they sign out or the app starts anew. */
const OF_THIS_PERSON = {
  initials: '?',
  preferredName: '',
  ulveraTag: '',
  phone: '',
  email: '',
  findMeByPhone: false,
  autoLock: '5min' as AutoLockKey,
}

type ProfileState = typeof OF_THIS_PERSON & {
  languageCode: AppLanguage
  setLanguageCode: (code: AppLanguage) => void
  setPreferredName: (preferredName: string) => void
  setUlveraTag: (ulveraTag: string) => void
  setPhone: (phone: string) => void
  setEmail: (email: string) => void
  setFindMeByPhone: (findMeByPhone: boolean) => void
  setAutoLock: (autoLock: AutoLockKey) => void
}

/** The stored choice arrives a moment after the start. One made meanwhile is newer. */
let chosenMeanwhile = false

export const useProfileStore = create<ProfileState>()(
  persist(
    (set) => ({
      ...OF_THIS_PERSON,
      languageCode: resolveDeviceLocale(),
      setLanguageCode: (languageCode) => {
        chosenMeanwhile = true
        changeAppLanguage(languageCode)
        set({ languageCode })
      },
      setPreferredName: (preferredName) => set({ preferredName }),
      setUlveraTag: (ulveraTag) => set({ ulveraTag }),
      setPhone: (phone) => set({ phone }),
      setEmail: (email) => set({ email }),
      setFindMeByPhone: (findMeByPhone) => set({ findMeByPhone }),
      setAutoLock: (autoLock) => set({ autoLock }),
    }),
    {
      ...persistedIn(secureStorage, 'profile-storage', {
        keep: ({ languageCode }) => ({ languageCode }),
        join: (kept, now) => (chosenMeanwhile || !isAppLanguage(kept?.languageCode) ? now : { ...now, languageCode: kept.languageCode }),
      }),
      onRehydrateStorage: () => (state) => state && changeAppLanguage(state.languageCode),
    },
  ),
)

// The language is the device's, and stays.
onSessionEnd('profile', () => useProfileStore.setState(OF_THIS_PERSON))
