export { SendConfirmation, SendConfirmScreen } from './confirm'
