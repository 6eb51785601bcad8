export { CreateProfileScreen as default } from '@/features/onboarding/screens'
