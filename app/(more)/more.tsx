export { MoreScreen as default } from '@/navigation'
