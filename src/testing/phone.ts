import { act, waitFor } from '@testing-library/react'
import type { AppStateName } from '@/platform/app-state'

type Phone = {
  app: { state: AppStateName }
  biometrics: { hardware: boolean; enrolled: boolean; kinds: string; refuses: boolean }
  cachedFiles: Record<string, () => void>
  documents: { refuses: boolean }
  fileSharing: { isAvailable: boolean; fails: boolean }
  linksOut: { hasMailApp: boolean; opened: string[] }
  locales: { languages: string; region: string }
  secureStorage: { refuses: string; hangs: string }
}

/** The phone that the app finds. An ability is there once its module has loaded. */
export const phone = () => (window as unknown as { device: Phone }).device

/** An empty storage in which nothing counts as left behind by an earlier install. */
export function emptyStorage(): void {
  localStorage.clear()
  localStorage.setItem('documents/install-marker', '')
}

export const systemDialog = () => document.querySelector('[role=alertdialog]')

/** Presses a button of the system's dialog, once that is there. */
export const answerDialog = (label: string) =>
  waitFor(() =>
    act(async () =>
      Array.from(systemDialog()!.querySelectorAll('button'))
        .find(({ textContent }) => textContent === label)!
        .click(),
    ),
  )
