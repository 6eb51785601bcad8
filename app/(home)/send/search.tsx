export { SendSearchRouteScreen as default } from '@/features/send/screens'
