export { NumericKeypad } from './NumericKeypad'
export { PasscodeDots } from './PasscodeDots'
