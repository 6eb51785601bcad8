/*
 * Gives the app the played edges in place of those the provider measures, by setting the insets
 * context again inside it. Each edge is read from one shared object and followed through
 * onPlayedChange.
 */
import { useMemo, useSyncExternalStore } from 'react'
import { useWindowDimensions } from 'react-native'
import { SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context'
import { onPlayedChange, played } from './device.web'
import type * as phone from './SafeArea'

const edges = played('safeArea', { top: 44, bottom: 24, left: 0, right: 0 })

/** Below this height phones have their camera beside the screen, and so a low status bar. */
const HEIGHT_WITH_CAMERA = 700
const LOW_STATUS_BAR = 20

const useEdge = (side: keyof typeof edges) => useSyncExternalStore(onPlayedChange, () => edges[side])

export const SafeArea: typeof phone.SafeArea = ({ children }) => {
  const [playedTop, bottom, left, right] = [useEdge('top'), useEdge('bottom'), useEdge('left'), useEdge('right')]
  // With a played top of 44, a window 667 high gets 20 and one 800 high gets 44.
  const top = useWindowDimensions().height < HEIGHT_WITH_CAMERA ? Math.min(playedTop, LOW_STATUS_BAR) : playedTop
  // The same object as long as no edge changes, or every reader of the context would render again.
  const insets = useMemo(() => ({ top, bottom, left, right }), [top, bottom, left, right])
  return (
    <SafeAreaProvider>
      <SafeAreaInsetsContext.Provider value={insets}>{children}</SafeAreaInsetsContext.Provider>
    </SafeAreaProvider>
  )
}
