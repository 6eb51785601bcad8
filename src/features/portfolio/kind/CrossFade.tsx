import { useEffect, useState, type ReactNode } from 'react'
import { View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

export const PORTFOLIO_CATEGORY_SWITCH_MS = 220

type CrossFadeProps<Key extends string> = { of: Key; children: (of: Key) => ReactNode }

/** What belongs to another `of` fades in over what stood there before. The first content does not fade. */
export function CrossFade<Key extends string>({ of, children }: CrossFadeProps<Key>) {
  const [{ now, before }, setShown] = useState<{ now: Key; before?: Key }>({ now: of })
  if (now !== of) setShown({ now: of, before: now })
  useEffect(() => {
    if (before === undefined) return
    const gone = setTimeout(() => setShown({ now }), PORTFOLIO_CATEGORY_SWITCH_MS)
    return () => clearTimeout(gone)
  }, [now, before])
  return (
    <View style={{ width: '100%' }}>
      {[before, now].map(
        (key) =>
          key !== undefined && (
            <Layer key={key} isIn={key === now} fadesIn={before !== undefined}>
              {children(key)}
            </Layer>
          ),
      )}
    </View>
  )
}

function Layer({ isIn, fadesIn, children }: { isIn: boolean; fadesIn: boolean; children: ReactNode }) {
  const strength = useSharedValue(fadesIn ? 0 : 1)
  useEffect(() => {
    strength.value = withTiming(isIn ? 1 : 0, { duration: PORTFOLIO_CATEGORY_SWITCH_MS })
  }, [isIn, strength])
  const fade = useAnimatedStyle(() => ({ opacity: strength.value }))
  return (
    <Animated.View aria-hidden={!isIn} pointerEvents={isIn ? 'auto' : 'none'} style={[!isIn && LEAVING, fade]}>
      {children}
    </Animated.View>
  )
}

const LEAVING = { position: 'absolute', top: 0, left: 0, right: 0 } as const
