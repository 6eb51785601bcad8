import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, type DerivedValue } from 'react-native-reanimated'
import { colors } from '@/ui/tokens'
import { CardFace, type CardFaceProps } from './CardFace'

/** How far the eye is from a turning card. */
export const CARD_PERSPECTIVE = 1200

const CARD_SIDE_THICKNESS = 8

type CardFlipFacesProps = Omit<CardFaceProps, 'chip'> & {
  /** In degrees: 0 shows the front, 180 the back. */
  rotation: DerivedValue<number>
  halfWidth: DerivedValue<number>
  faceHeight: DerivedValue<number>
}

/** A card that turns about its upright axis. Only the side that `revealed` names takes touches, wherever the turn stands. */
export function CardFlipFaces({ card, rotation, halfWidth, faceHeight, edge, revealed = false, onCopyField, onCopyNumber }: CardFlipFacesProps) {
  const front = useAnimatedStyle(() => ({ transform: [{ perspective: CARD_PERSPECTIVE }, { rotateY: `${rotation.value}deg` }] }))
  const back = useAnimatedStyle(() => ({ transform: [{ perspective: CARD_PERSPECTIVE }, { rotateY: `${rotation.value + 180}deg` }] }))
  return (
    <>
      <Animated.View {...facing(!revealed)} style={[styles.face, front]}>
        <CardFace card={card} edge={edge} onCopyNumber={onCopyNumber} />
      </Animated.View>
      <Animated.View {...facing(revealed)} style={[styles.face, styles.back, back]}>
        <CardFace card={card} revealed edge={edge} onCopyField={onCopyField} />
      </Animated.View>
      <Side at={-1} {...{ rotation, halfWidth, faceHeight }} />
      <Side at={1} {...{ rotation, halfWidth, faceHeight }} />
    </>
  )
}

const facing = (isInFront: boolean) => ({ pointerEvents: isInFront ? 'auto' : 'none', 'aria-hidden': !isInFront }) as const

/** The card's thickness, which shows while it passes edge-on. */
function Side({ at, rotation, halfWidth, faceHeight }: { at: -1 | 1 } & Pick<CardFlipFacesProps, 'rotation' | 'halfWidth' | 'faceHeight'>) {
  const standing = useAnimatedStyle(() => ({
    height: faceHeight.value,
    // In any other order the side leaves the card.
    transform: [{ perspective: CARD_PERSPECTIVE }, { rotateY: `${rotation.value}deg` }, { translateX: at * halfWidth.value }, { rotateY: `${at * 90}deg` }],
  }))
  return <Animated.View pointerEvents="none" style={[styles.side, standing]} />
}

const styles = StyleSheet.create({
  face: { width: '100%', backfaceVisibility: 'hidden' },
  back: { position: 'absolute', top: 0, left: 0, right: 0 },
  side: {
    position: 'absolute',
    top: 0,
    left: '50%',
    marginLeft: -CARD_SIDE_THICKNESS / 2,
    width: CARD_SIDE_THICKNESS,
    borderRadius: 2,
    backgroundColor: colors.card.glass,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.card.border,
    backfaceVisibility: 'hidden',
  },
})
