export { CardDetailsScreen } from './details/CardDetailsScreen'
export { CardStatementScreen } from './statement/CardStatementScreen'
export { CardTransactionsScreen } from './transactions/CardTransactionsScreen'
export { StatementPreviewScreen } from './statement/StatementPreviewScreen'
