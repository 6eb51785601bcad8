export { HomeAddressScreen as default } from '@/features/onboarding/screens'
