import { useEffect } from 'react'
import { View } from 'react-native'
import { Easing, useDerivedValue, useSharedValue, withTiming } from 'react-native-reanimated'
import { useLayoutWidth } from '@/ui/layout'
import type { CardFaceProps } from './CardFace'
import { CardFlipFaces } from './CardFlipFaces'
import { CARD_FACE_ASPECT_RATIO } from './CardSurface'

const TURN = { duration: 600, easing: Easing.inOut(Easing.cubic) }

/** Free on each side of a standing card. */
export const HERO_MARGIN = 16

type CardHeroProps = Pick<CardFaceProps, 'card' | 'onCopyField' | 'onCopyNumber'> & { revealed: boolean }

/** A card that turns over whenever `revealed` changes, from wherever it stands. */
export function CardHero({ card, revealed, onCopyField, onCopyNumber }: CardHeroProps) {
  const width = useLayoutWidth().width - 2 * HERO_MARGIN
  const halfWidth = useDerivedValue(() => width / 2, [width])
  const faceHeight = useDerivedValue(() => width / CARD_FACE_ASPECT_RATIO, [width])
  const angle = revealed ? 180 : 0
  const rotation = useSharedValue(angle)
  useEffect(() => {
    rotation.value = withTiming(angle, TURN)
  }, [angle, rotation])
  return (
    <View style={{ marginHorizontal: HERO_MARGIN }}>
      <CardFlipFaces
        {...{ card, rotation, halfWidth, faceHeight, revealed, onCopyField }}
        // What is turned away has no buttons, for a keyboard either.
        onCopyNumber={revealed ? undefined : onCopyNumber}
      />
    </View>
  )
}
