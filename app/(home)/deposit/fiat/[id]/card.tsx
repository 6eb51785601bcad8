export { DepositCardRouteScreen as default } from '@/features/deposit/screens'
