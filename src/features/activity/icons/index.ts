export type { SpendingCategory } from './spending-category'
export { TransactionIcon } from './TransactionIcon'
