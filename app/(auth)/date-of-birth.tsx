export { DateOfBirthScreen as default } from '@/features/onboarding/screens'
