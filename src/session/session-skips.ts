import { create } from 'zustand'
import { useAppLockStore } from './app-lock-store'

/** What the person has decided since they signed in. */
export type SessionSkips = {
  phone: boolean
  email: boolean
  passkey: boolean
  plans: boolean
  kyc: boolean
  /** An access code has been accepted, which the backend's record may not yet say. */
  referralCodeBound: boolean
  signUpIntent: boolean
  allowCredentialLinkSteps: boolean
}

type SessionSkipState = SessionSkips & {
  /** A provider's page or a passkey prompt is signing somebody in. */
  authInProgress: boolean
  /** After an approved identity check, home opens the issuing of a card once. */
  issueCardOnHome: boolean
  cardIssueLaunched: boolean
  beginInteractiveOnboarding: () => void
  setSignUpIntent: (signUpIntent: boolean) => void
  setAuthInProgress: (authInProgress: boolean) => void
  skipPhoneForSession: () => void
  skipEmailForSession: () => void
  skipPasskeyForSession: () => void
  skipPlansForSession: () => void
  skipKycForSession: () => void
  markReferralCodeBound: () => void
  clearSessionSkips: () => void
}

const NO_CHOICES = {
  phone: false,
  email: false,
  passkey: false,
  plans: false,
  kyc: false,
  referralCodeBound: false,
  issueCardOnHome: false,
  cardIssueLaunched: false,
}

const NOTHING = { ...NO_CHOICES, signUpIntent: false, allowCredentialLinkSteps: false, authInProgress: false }

export const useSessionSkipStore = create<SessionSkipState>()((set) => ({
  ...NOTHING,
  beginInteractiveOnboarding: () => {
    useAppLockStore.setState({ suppressBiometricOnce: true })
    set({ ...NO_CHOICES, allowCredentialLinkSteps: true })
  },
  setSignUpIntent: (signUpIntent) => set({ signUpIntent }),
  setAuthInProgress: (authInProgress) => set({ authInProgress }),
  skipPhoneForSession: () => set({ phone: true }),
  skipEmailForSession: () => set({ email: true }),
  skipPasskeyForSession: () => set({ passkey: true }),
  skipPlansForSession: () => set({ plans: true }),
  skipKycForSession: () => set({ kyc: true }),
  markReferralCodeBound: () => set({ referralCodeBound: true }),
  clearSessionSkips: () => set(NOTHING),
}))

// Whoever meets the lock has left sign-up behind.
useAppLockStore.subscribe(({ isLocked }) => {
  if (isLocked) useSessionSkipStore.setState({ signUpIntent: false })
})

export function getSessionSkips(): SessionSkips {
  const { phone, email, passkey, plans, kyc, referralCodeBound, signUpIntent, allowCredentialLinkSteps } = useSessionSkipStore.getState()
  return { phone, email, passkey, plans, kyc, referralCodeBound, signUpIntent, allowCredentialLinkSteps }
}

export const clearSessionSkips = (): void => useSessionSkipStore.getState().clearSessionSkips()

export const markIssueCardOnHome = (): void => useSessionSkipStore.setState({ issueCardOnHome: true })

/** Whether home is to open the issuing of a card now. Somebody who has one is not asked; the mark goes either way. */
export function consumeIssueCardOnHome(hasCard: boolean): boolean {
  if (!useSessionSkipStore.getState().issueCardOnHome) return false
  useSessionSkipStore.setState({ issueCardOnHome: false, cardIssueLaunched: !hasCard })
  return !hasCard
}

export const wasCardIssueLaunched = (): boolean => useSessionSkipStore.getState().cardIssueLaunched
