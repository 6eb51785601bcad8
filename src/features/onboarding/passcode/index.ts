export { PasscodeScreen } from './PasscodeScreen'
