export { LinkEmailScreen, PhoneNumberScreen } from './contact-step'
export { OnboardingScreen } from './OnboardingScreen'
export { SignInScreen } from './SignInScreen'
export { VerifyCodeScreen } from './VerifyCodeScreen'
