export { PasscodeScreen as default } from '@/features/onboarding/screens'
