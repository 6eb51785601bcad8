export { untilFinal } from '@/features/payments'
