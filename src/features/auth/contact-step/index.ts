export { LinkEmailScreen } from './LinkEmailScreen'
export { PhoneNumberScreen } from './PhoneNumberScreen'
