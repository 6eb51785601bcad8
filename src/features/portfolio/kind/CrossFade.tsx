import { useCallback, useEffect, useState, type ReactNode } from 'react'
import { View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

export const PORTFOLIO_CATEGORY_SWITCH_MS = 220

type CrossFadeProps<Key extends string> = { of: Key; children: (of: Key) => ReactNode }

/** What belongs to another `of` fades in over what stood there before. The first content does not fade. */
export function CrossFade<Key extends string>({ of, children }: CrossFadeProps<Key>) {
  const [{ now, leaving }, setShown] = useState<{ now: Key; leaving: Key[] }>({ now: of, leaving: [] })
  if (now !== of) setShown({ now: of, leaving: [...leaving.filter((key) => key !== of), now] })
  const drop = useCallback((gone: Key) => setShown((shown) => ({ ...shown, leaving: shown.leaving.filter((key) => key !== gone) })), [])
  return (
    <View style={{ width: '100%' }}>
      {[...leaving, now].map((key) => (
        <Layer key={key} of={key} isIn={key === now} fadesIn={leaving.length > 0} onGone={drop}>
          {children(key)}
        </Layer>
      ))}
    </View>
  )
}

type LayerProps<Key> = { of: Key; isIn: boolean; fadesIn: boolean; onGone: (of: Key) => void; children: ReactNode }

function Layer<Key extends string>({ of, isIn, fadesIn, onGone, children }: LayerProps<Key>) {
  const strength = useSharedValue(fadesIn ? 0 : 1)
  useEffect(() => {
    strength.value = withTiming(isIn ? 1 : 0, { duration: PORTFOLIO_CATEGORY_SWITCH_MS })
    if (isIn) return
    const gone = setTimeout(() => onGone(of), PORTFOLIO_CATEGORY_SWITCH_MS)
    return () => clearTimeout(gone)
  }, [of, isIn, onGone, strength])
  const fade = useAnimatedStyle(() => ({ opacity: strength.value }))
  return (
    <Animated.View aria-hidden={!isIn} pointerEvents={isIn ? 'auto' : 'none'} style={[!isIn && LEAVING, fade]}>
      {children}
    </Animated.View>
  )
}

const LEAVING = { position: 'absolute', top: 0, left: 0, right: 0 } as const
