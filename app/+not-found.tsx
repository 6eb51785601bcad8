export { StartRedirect as default } from '@/navigation'
