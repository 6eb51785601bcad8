import { AppStack } from '@/navigation'

/** A page opened by its address has the hub beneath it. */
export const unstable_settings = { initialRouteName: 'index' }

export default function ProfileLayout() {
  return (
    <AppStack>
      <AppStack.Screen name="qr" options={{ gestureEnabled: false }} />
    </AppStack>
  )
}
