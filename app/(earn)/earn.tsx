export { EarnScreen as default } from '@/navigation'
