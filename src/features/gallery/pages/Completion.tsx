/*
 * Plays the success moment after a payment and lets its parts be tried one by one: the reveal, the
 * sparkle origin, the sparkle field and the haptic. State in the page picks what is mounted, and
 * React keys do the replaying, since a new key mounts a fresh component whose animation hooks
 * start over. The success view and the bare field take turns in the same space.
 */
import { useMemo, useState } from 'react'
import { View } from 'react-native'
import Animated from 'react-native-reanimated'
import { Button, Text } from '@/ui'
import {
  COMPLETION_DISPERSE_DELAY_MS,
  CompletionSparkleOverlay,
  resolveAmountHeroTypography,
  seededRandom,
  SparkleFieldOverlay,
  triggerCompletionSuccessHaptics,
  useCompletionAmountReveal,
  useCompletionReveal,
} from '@/ui/completion'
import { typographyStyles } from '@/ui/tokens'
import { SideBySide } from '../Samples'

/**
 * Growing lengths, because the typography of the amount is worked out from its text.
 */
const AMOUNTS = ['$12.00', '1.234,56 €', '$1,234,567.89', '$12,345,678,901.23']

export default function Completion() {
  // Serves as the key of the success view and as the index of its amount, so each replay also
  // moves on to the next amount.
  const [run, setRun] = useState(0)
  // Not part of the key: switching between 0.5 and 0.2 updates the mounted view without restarting
  // it by a new key.
  const [originY, setOriginY] = useState(0.5)
  // Cycles from none to still to twinkling and back. Being the key too, it remounts the field
  // between still and twinkling.
  const [field, setField] = useState<'none' | 'still' | 'twinkling'>('none')
  // The remainder wraps round the list: run 5 of 4 amounts gives index 1. It is always in range,
  // which is what the assertion relies on.
  const amount = AMOUNTS[run % AMOUNTS.length]!
  return (
    <View style={{ flex: 1 }}>
      {field === 'none' ? <Success key={run} amount={amount} originY={originY} /> : <Field key={field} twinkle={field === 'twinkling'} />}
      <View style={{ padding: 16 }}>
        <SideBySide>
          <Button size="xs" onPress={() => setRun(run + 1)}>
            Replay
          </Button>
          <Button size="xs" variant="secondary" onPress={() => setOriginY(originY === 0.5 ? 0.2 : 0.5)}>
            {`Origin ${originY}`}
          </Button>
          <Button size="xs" variant="secondary" onPress={() => setField(field === 'none' ? 'still' : field === 'still' ? 'twinkling' : 'none')}>
            {`Field: ${field}`}
          </Button>
          <Button size="xs" variant="secondary" onPress={triggerCompletionSuccessHaptics}>
            Haptic
          </Button>
        </SideBySide>
      </View>
    </View>
  )
}

function Success({ amount, originY }: { amount: string; originY: number }) {
  const amountStyle = useCompletionAmountReveal()
  const titleStyle = useCompletionReveal(COMPLETION_DISPERSE_DELAY_MS)
  // Follows the title by 140 ms, so the lines come in one after the other.
  const lineStyle = useCompletionReveal(COMPLETION_DISPERSE_DELAY_MS + 140, 12)
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 }}>
      <CompletionSparkleOverlay originY={originY} />
      <Animated.View style={amountStyle}>
        <Text {...resolveAmountHeroTypography(amount)} color="$textPrimary" numberOfLines={1}>
          {amount}
        </Text>
      </Animated.View>
      <Animated.View style={titleStyle}>
        <Text {...typographyStyles.title3Emphasized} color="$textPrimary">
          Money sent
        </Text>
      </Animated.View>
      <Animated.View style={lineStyle}>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
          It arrives within seconds
        </Text>
      </Animated.View>
    </View>
  )
}

function Field({ twinkle }: { twinkle: boolean }) {
  // Memoised with no dependencies, so the overlay gets the same array on each render of this
  // mount.
  const points = useMemo(() => {
    // The seed is fixed so that the still and the twinkling field, which are separate mounts, show
    // the same points.
    const random = seededRandom(7)
    // Four draws for each point, taken in property order; reordering the properties would shuffle
    // the whole field. A draw of 0.5 gives a radius of 1.5 and an opacity of 0.65.
    return Array.from({ length: 60 }, () => ({ x: random(), y: random(), r: 1 + random(), opacity: 0.3 + 0.7 * random() }))
  }, [])
  return (
    <View style={{ flex: 1 }}>
      <SparkleFieldOverlay points={points} boxHeight={500} twinkle={twinkle} />
    </View>
  )
}
