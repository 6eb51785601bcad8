import { Slot } from 'expo-router'
import { QueryProvider } from '@/api/QueryProvider'
import { DynamicWebViewHost } from '@/wallet'

export default function RootLayout() {
  return (
    <QueryProvider>
      <DynamicWebViewHost />
      <Slot />
    </QueryProvider>
  )
}
