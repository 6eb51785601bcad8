export { ReferralCodeScreen } from './access-code'
export { AddPasskeyScreen } from './add-passkey'
export { CreateProfileScreen } from './create-profile'
export { PasscodeScreen } from './passcode'
