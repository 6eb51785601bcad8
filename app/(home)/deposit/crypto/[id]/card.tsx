export { DepositCryptoCardRouteScreen as default } from '@/features/deposit/screens'
