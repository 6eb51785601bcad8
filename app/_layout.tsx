import '@/platform/engine-gaps'
// A sign-out takes the statements and receipts off the device, even if it comes before any page.
import '@/features/cards'
import { useProfileStore } from '@/features/profile'
import { RootLayout } from '@/navigation'

export const unstable_settings = { initialRouteName: '(home)' }

export default function RootRoute() {
  const autoLock = useProfileStore((profile) => profile.autoLock)
  return <RootLayout autoLock={autoLock} />
}
