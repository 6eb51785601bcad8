import { PasscodeScreen } from '@/features/onboarding'

export default function PasscodeRestoreRoute() {
  return <PasscodeScreen mode="restore" />
}
