import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { aroundTextField } from '@/platform/TextField'

/** By then the second tap of a double tap has landed. */
const DOUBLE_TAP_MS = 400

/** By then people have seen that something else stands there, before the next tap spends their money. */
export const LOOK_FIRST_MS = 1000

/**
 * Lies over something that has come under the finger by itself, such as a page or the next step in an open drawer: the
 * second tap of a double tap was meant for what stood there before. It closes no keyboard that has just opened, either.
 * Another `since` begins anew; null takes it away.
 */
export function TouchShield({ since, ms = DOUBLE_TAP_MS }: { since: string | number | null; ms?: number }) {
  const [calm, setCalm] = useState<typeof since>(null)
  useEffect(() => {
    const timer = setTimeout(() => setCalm(since), ms)
    return () => clearTimeout(timer)
  }, [since, ms])
  return since === null || calm === since ? null : <View {...aroundTextField} collapsable={false} aria-hidden testID="shield" style={styles.shield} />
}

const styles = StyleSheet.create({
  // On Android, buttons feel touches through whatever has no colour at all.
  shield: { ...StyleSheet.absoluteFill, zIndex: 1000, backgroundColor: '#00000001' },
})
