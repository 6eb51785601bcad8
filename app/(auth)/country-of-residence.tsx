export { CountryOfResidenceScreen as default } from '@/features/onboarding/screens'
