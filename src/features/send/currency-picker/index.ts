export { SendCurrencyPicker } from './SendCurrencyPicker'
