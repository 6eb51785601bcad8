export type AnalyticsDatePreset = 'thisWeek' | 'lastWeek'

/** Fixed texts, until there is something to choose among. */
const ANALYTICS_DATE_RANGES: { preset: AnalyticsDatePreset; label: string }[] = [
  { preset: 'thisWeek', label: '1 Jul - 6 Jul' },
  { preset: 'lastWeek', label: '24 Jun - 30 Jun' },
]

export const getAnalyticsDateRangeLabel = (preset: string): string => (ANALYTICS_DATE_RANGES.find((range) => range.preset === preset) ?? ANALYTICS_DATE_RANGES[0]!).label
