export { redirectSystemPath } from '@/navigation'
