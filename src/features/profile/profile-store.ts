import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { changeAppLanguage, isAppLanguage, resolveDeviceLocale, type AppLanguage } from '@/i18n'
import { persistedIn } from '@/platform/persisted-in'
import { secureStorage } from '@/platform/secure-texts'
import type { AutoLockKey } from '@/session'
import { onSessionEnd } from '@/session/session-end'

type ProfileState = {
  languageCode: AppLanguage
  setLanguageCode: (code: AppLanguage) => void
  /** Lasts until the person signs out or the app is started anew. */
  autoLock: AutoLockKey
  setAutoLock: (autoLock: AutoLockKey) => void
}

const AUTO_LOCK: AutoLockKey = '5min'

/** The stored choice arrives a moment after the start. One made meanwhile is newer. */
let chosenMeanwhile = false

export const useProfileStore = create<ProfileState>()(
  persist(
    (set) => ({
      languageCode: resolveDeviceLocale(),
      setLanguageCode: (languageCode) => {
        chosenMeanwhile = true
        changeAppLanguage(languageCode)
        set({ languageCode })
      },
      autoLock: AUTO_LOCK,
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
onSessionEnd('auto lock', () => useProfileStore.setState({ autoLock: AUTO_LOCK }))
