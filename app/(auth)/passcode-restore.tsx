/*
 * Opens the passcode screen in its restore mode.
 */
import { PasscodeScreen } from '@/features/onboarding/screens'

export default function PasscodeRestoreRoute() {
  return <PasscodeScreen mode="restore" />
}
