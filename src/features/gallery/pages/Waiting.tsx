/*
 * Shows the looks of waiting and of failed loading in one place: a shimmering status text,
 * skeleton shapes, and notes for what could not be read. Two counters drive it: one picks the
 * status text, the other counts the presses on those notes that offer another try.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Button, MissingPart, ShimmerText, Skeleton, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { Sample, Samples } from '../Samples'

/**
 * The height given to the text below depends on this order: index 2 is the long one and gets 52,
 * the others get 26.
 */
const STAGES = ['Preparing your transfer', 'Υπογραφή της συναλλαγής', 'Processing — you can close this screen, and we will tell you when the money has arrived.']

/**
 * Each text is also its own key in the list, so no two may be the same.
 */
const MISSING = [
  "Some transactions can't be shown right now.",
  "Your saved recipients can't be shown right now.",
  'Ορισμένες συναλλαγές του πορτοφολιού δεν εμφανίζονται αυτή τη στιγμή.',
]

export default function Waiting() {
  // Only ever grows; the remainder picks the text, so 3 % 3 = 0 brings the first one back.
  const [stage, setStage] = useState(0)
  const [tries, setTries] = useState(0)
  return (
    <Samples>
      <Sample title="What is going on; the light passes on while the text changes">
        <ShimmerText text={STAGES[stage % STAGES.length]!} height={stage % STAGES.length === 2 ? 52 : 26} shimmerMs={1250} />
        <Button onPress={() => setStage(stage + 1)}>Next stage</Button>
      </Sample>
      <Sample title="What still loads: a bar, a row, a card">
        <Skeleton />
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          <Skeleton width={40} height={40} radius={20} />
          <View style={{ flex: 1, gap: 8 }}>
            <Skeleton width="60%" />
            <Skeleton width="40%" />
          </View>
        </View>
        <Skeleton height={200} radius={24} />
        <Text {...typographyStyles.caption1Regular} color="$textTertiary">
          {`Drawn ${stage + 1} times`}
        </Text>
      </Sample>
      <Sample title={`What could not be read; tried again ${tries} times`}>
        <View style={{ gap: 24 }}>
          <MissingPart text="Without your card's balance" />
          {MISSING.map((text) => (
            <MissingPart key={text} text={text} onTryAgain={() => setTries(tries + 1)} />
          ))}
        </View>
      </Sample>
    </Samples>
  )
}
