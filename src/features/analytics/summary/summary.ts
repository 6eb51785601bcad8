export type AnalyticsMode = 'spending' | 'income'

/** In the order of the pages. */
export const ANALYTICS_MODES = ['spending', 'income'] as const satisfies readonly AnalyticsMode[]

export type AnalyticsCategory = {
  id: string
  name: string
  color: string
  /** "transfer" and "deposit" have a glyph. */
  iconKind: string
  transactionCount: number
  /** With or without its sign: the mode decides what is shown. */
  amount: string
  currency: string
  sharePercent: number
}

export type AnalyticsSummary = {
  mode: AnalyticsMode
  totalAmount: string
  currency: string
  transactionCount: number
  categories: AnalyticsCategory[]
}

export const isAnalyticsEmpty = ({ transactionCount, categories }: AnalyticsSummary): boolean => transactionCount === 0 || categories.length === 0

export const getAnalyticsTransactionCountKey = (count: number) => (count === 1 ? 'analytics.transactionSingular' : 'analytics.transactions')
