export { TransactionHistoryScreen } from './TransactionHistoryScreen'
