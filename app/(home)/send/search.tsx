export { SendSearchRouteScreen as default } from '@/features/recipients/screens'
