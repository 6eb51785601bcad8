import { create } from 'zustand'
import { createJSONStorage, persist } from 'zustand/middleware'
import { changeAppLanguage, isAppLanguage, resolveDeviceLocale, type AppLanguage } from '@/i18n'
import { logWarning } from '@/platform/log'
import { deleteItem, readItem, writeItem } from '@/platform/secure-storage'
import type { AutoLockKey } from '@/session'

type ProfileState = {
  languageCode: AppLanguage
  setLanguageCode: (code: AppLanguage) => void
  /** Lasts until the app is started anew. */
  autoLock: AutoLockKey
  setAutoLock: (autoLock: AutoLockKey) => void
}

const warn = (does: string) => (error: unknown) => {
  logWarning(`[profile] The choice of the language cannot be ${does}`, error)
  return null
}

const storage = createJSONStorage<Pick<ProfileState, 'languageCode'>>(() => ({
  getItem: (key) => readItem(key).catch(warn('read')),
  setItem: (key, value) => writeItem(key, value).catch(warn('kept')),
  removeItem: (key) => deleteItem(key).catch(warn('removed')),
}))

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
      autoLock: '5min',
      setAutoLock: (autoLock) => set({ autoLock }),
    }),
    {
      name: 'profile-storage',
      storage,
      partialize: ({ languageCode }) => ({ languageCode }),
      merge: (kept, now) => {
        const { languageCode } = (kept ?? {}) as Partial<ProfileState>
        return chosenMeanwhile || !isAppLanguage(languageCode) ? now : { ...now, languageCode }
      },
      onRehydrateStorage: () => (state) => state && changeAppLanguage(state.languageCode),
    },
  ),
)
