import { useMemo, useSyncExternalStore } from 'react'
import { SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context'
import { onPlayedChange, played } from './device.web'
import type * as phone from './SafeArea'

const edges = played('safeArea', { top: 44, bottom: 24, left: 0, right: 0 })

const useEdge = (side: keyof typeof edges) => useSyncExternalStore(onPlayedChange, () => edges[side])

export const SafeArea: typeof phone.SafeArea = ({ children }) => {
  const [top, bottom, left, right] = [useEdge('top'), useEdge('bottom'), useEdge('left'), useEdge('right')]
  const insets = useMemo(() => ({ top, bottom, left, right }), [top, bottom, left, right])
  return (
    <SafeAreaProvider>
      <SafeAreaInsetsContext.Provider value={insets}>{children}</SafeAreaInsetsContext.Provider>
    </SafeAreaProvider>
  )
}
