export { OnboardingScreen } from './OnboardingScreen'
export { SignInScreen } from './SignInScreen'
export { VerifyCodeScreen } from './VerifyCodeScreen'
