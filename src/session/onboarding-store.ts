import { create } from 'zustand'
import { logWarning } from '@/platform/log'
import { secureStorage } from '@/platform/secure-texts'
import { UNRESOLVED_WALLET_FACTS, type WalletPasswordFacts } from './passcode-policy'

export type OnboardingState = {
  /** The device's storage has been read, be it without success. */
  _hasHydrated: boolean
  /** Moves with every passcode saved on this device. */
  passcodeVersion: number
  passcodeSavedThisSession: boolean
  /** What the last look for a passcode on this device has found, and whose it was. */
  localPasscode: { userId: string; isPresent: boolean } | null
  walletPasswordFacts: WalletPasswordFacts
  setHasHydrated: (hasHydrated: boolean) => void
  bumpPasscodeVersion: () => void
  resetPasscodeSaved: () => void
  setWalletPasswordFacts: (facts: WalletPasswordFacts) => void
}

/** Nothing here outlives the process. */
export const useOnboardingStore = create<OnboardingState>()((set) => ({
  _hasHydrated: false,
  passcodeVersion: 0,
  passcodeSavedThisSession: false,
  localPasscode: null,
  walletPasswordFacts: UNRESOLVED_WALLET_FACTS,
  setHasHydrated: (_hasHydrated) => set({ _hasHydrated }),
  bumpPasscodeVersion: () =>
    set(({ passcodeVersion, walletPasswordFacts }) => ({
      passcodeVersion: passcodeVersion + 1,
      passcodeSavedThisSession: true,
      // Another passcode, which the wallet has yet to refuse.
      walletPasswordFacts: { ...walletPasswordFacts, refusesPasscode: false },
    })),
  resetPasscodeSaved: () => set({ passcodeSavedThisSession: false }),
  setWalletPasswordFacts: (walletPasswordFacts) => set({ walletPasswordFacts }),
}))

/** The start waits until the storage answers, be it with a refusal: the passcode lies there, too. */
void secureStorage
  .getItem('onboarding-storage')
  .catch((error) => logWarning('[storage] nothing can be read', error))
  .then(() => useOnboardingStore.getState().setHasHydrated(true))
