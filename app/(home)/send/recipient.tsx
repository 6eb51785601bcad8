export { SendRecipientRouteScreen as default } from '@/features/send/screens'
