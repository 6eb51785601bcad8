export { LinkEmailScreen as default } from '@/features/auth/screens'
