export { AddPasskeyScreen as default } from '@/features/onboarding/screens'
