export { AnalyticsScreen } from './AnalyticsScreen'
