export { SplashScreenController, StallDots } from '@/navigation'
export {
  AppLockGate,
  consumeIssueCardOnHome,
  getPasscodeForBoot,
  getPasscodeLocally,
  markIssueCardOnHome,
  rewriteAuthReturnPath,
  useBiometricUnlock,
  useSession,
} from '@/session'
export { useOnboardingNavigation } from '@/features/onboarding'
