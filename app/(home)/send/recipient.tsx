export { SendRecipientRouteScreen as default } from '@/features/recipients/screens'
