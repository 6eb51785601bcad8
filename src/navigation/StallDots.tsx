/*
 * Shows one small dot per stage of the start, with version and build beneath, once a minute has
 * gone by. The time counts from the loading of this module and not from mounting, so a remount
 * does not begin the wait again.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { app } from '@/platform/release'
import type { BootStall } from '@/session'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

const PATIENCE_MS = 60000
const startedAt = Date.now()

/**
 * The Record type demands a colour for every stage of BootStall, and the order of the keys is that
 * of the dots.
 */
const COLORS: Record<keyof BootStall, string> = { sdk: '#ff3b30', hydration: '#ff9500', user: '#ffcc00', me: '#30d158', passcode: '#bf5af2' }

/** After a long wait they tell support what the start still waits for. */
export function StallDots({ stall }: { stall: BootStall }) {
  const { top, right } = useSafeAreaInsets()
  const [isLate, setLate] = useState(() => Date.now() - startedAt >= PATIENCE_MS)
  useEffect(() => {
    // Mounted 20 s after loading, it waits the other 40 s. Mounted after 70 s, the state starts
    // out late and the delay is held at 0.
    const timer = setTimeout(() => setLate(true), Math.max(0, startedAt + PATIENCE_MS - Date.now()))
    return () => clearTimeout(timer)
  }, [])

  if (!isLate) return null
  return (
    <View pointerEvents="none" style={{ position: 'absolute', top: top + 8, right: right + 16, alignItems: 'flex-end', gap: 4 }}>
      <View style={{ flexDirection: 'row', gap: 5 }}>
        {(Object.keys(COLORS) as (keyof BootStall)[]).map((stage) => (
          <View
            key={stage}
            testID={`stall-${stage}`}
            style={{ width: 6, height: 6, borderRadius: 3, backgroundColor: stall[stage] ? COLORS[stage] : 'rgba(255,255,255,0.25)' }}
          />
        ))}
      </View>
      <Text {...typographyStyles.caption2Regular} fontSize={10} lineHeight={13} color="rgba(255,255,255,0.5)">
        {`${app.version ?? '?'} (${app.build ?? '?'})`}
      </Text>
    </View>
  )
}
