/*
 * Shows the card turning over, first live in a carousel and then frozen at a row of angles. The
 * carousel is controlled from here: it reports the active card, and the button decides which id is
 * revealed. The frozen cards skip the animation by feeding fixed values into the same flip
 * component.
 */
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { useDerivedValue } from 'react-native-reanimated'
import { CardCarousel, CardFlipFaces, type CardModel } from '@/features/cards'
import { Button, Text } from '@/ui'
import { useLayoutWidth } from '@/ui/layout'
import { typographyStyles } from '@/ui/tokens'
import { playedCard } from '../played-card'
import { Sample } from '../Samples'

/**
 * Builds the full number around last4 so that the two agree: '4821' gives sixteen digits ending in
 * 4821. Changes come last and can override either secret.
 */
const card = (id: string, last4: string, changes?: Partial<CardModel>) => playedCard(id, last4, { number: `492138006715${last4}`, cvv: '418', ...changes })

/**
 * The first id must match the initial activeId below, and the frozen cards use the first entry.
 */
const CARDS = [card('one', '4821'), card('two', '0067', { status: 'locked' }), card('three', '9310')]

export default function CardTurns() {
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 40, gap: 40 }}>
      <Hand />
      {[0, 40, 75, 90, 105, 140, 180].map((angle) => (
        <Sample key={angle} title={`${angle}°`}>
          <Standing angle={angle} />
        </Sample>
      ))}
    </ScrollView>
  )
}

function Hand() {
  const [activeId, setActiveId] = useState('one')
  // Holds one id or none. Pressing with the active card revealed clears it; after a swipe to
  // another card, the same press moves the reveal there.
  const [revealedId, setRevealedId] = useState<string>()
  const [copied, setCopied] = useState('')
  return (
    <View style={{ gap: 24, alignItems: 'center' }}>
      <CardCarousel
        cards={CARDS}
        activeCardId={activeId}
        revealedCardId={revealedId}
        faceFor={(shown) => shown}
        onActiveCardChange={setActiveId}
        onCopyNumber={() => setCopied('the number')}
        onCopyField={setCopied}
      />
      <Button onPress={() => setRevealedId(revealedId === activeId ? undefined : activeId)}>Turn over</Button>
      <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
        {`Copied ${copied || 'nothing'}`}
      </Text>
    </View>
  )
}

function Standing({ angle }: { angle: number }) {
  // Takes off the 16 point margin on both sides: a 375 point layout leaves 343.
  const width = useLayoutWidth().width - 32
  const rotation = useDerivedValue(() => angle)
  const halfWidth = useDerivedValue(() => width / 2, [width])
  // Keeps the face at 49 to 30, so 343 wide gives 210 high. The back counts as revealed above 90
  // degrees, which leaves 90 itself on the front.
  const faceHeight = useDerivedValue(() => (width * 30) / 49, [width])
  return (
    <View style={{ marginHorizontal: 16 }}>
      <CardFlipFaces card={CARDS[0]!} {...{ rotation, halfWidth, faceHeight }} revealed={angle > 90} />
    </View>
  )
}
