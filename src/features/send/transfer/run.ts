export { beginRun, type Run } from '@/features/payments'
