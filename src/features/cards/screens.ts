export { CardTransactionsScreen } from './transactions/CardTransactionsScreen'
