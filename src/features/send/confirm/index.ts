export { SendConfirmBackground } from './SendConfirmBackground'
export { SendConfirmation } from './SendConfirmation'
export { SendConfirmScreen } from './SendConfirmScreen'
export { TransferSuccessCopy } from './TransferSuccessCopy'
