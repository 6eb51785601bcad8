export { PlansScreen as default } from '@/features/onboarding/screens'
