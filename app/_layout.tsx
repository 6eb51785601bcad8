/*
 * Hands the profile's auto-lock setting to the root layout. The engine-gaps import stands first so
 * that it runs before the modules below it.
 */
import '@/platform/engine-gaps'
import { useProfileStore } from '@/features/profile'
import { RootLayout } from '@/navigation'

export const unstable_settings = { initialRouteName: '(home)' }

export default function RootRoute() {
  const autoLock = useProfileStore((profile) => profile.autoLock)
  return <RootLayout autoLock={autoLock} />
}
