export { PayLinkRoute as default } from '@/navigation'
