import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useMeasuredWidth } from '@/ui/hooks'
import { CardFace, type CardFaceProps } from './CardFace'
import { CARD_FACE_ASPECT_RATIO } from './CardSurface'

export const CARD_TILT = 50
/** How far the eye is from the card, in card widths. */
const DISTANCE = 467 / 318
const UNMEASURED_DISTANCE = 467

export function eyeDistance(cardWidth: number): number {
  'worklet'
  return cardWidth * DISTANCE || UNMEASURED_DISTANCE
}

const tilt = (CARD_TILT * Math.PI) / 180
const height = 1 / CARD_FACE_ASPECT_RATIO

/** Of a lying card's picture, which is lower than the card: it is tipped away, and its far end is smaller. */
export const CARD_PERSPECTIVE_ASPECT_RATIO = 1 / ((height * Math.cos(tilt) * DISTANCE) / (DISTANCE + height * Math.sin(tilt)))

/** Lays a card of the same width on its lower edge. */
export function CardStage({ children }: { children: ReactNode }) {
  const [width, measure] = useMeasuredWidth()
  return (
    <View onLayout={measure} style={styles.stage}>
      <View style={[styles.lying, { transform: [{ perspective: eyeDistance(width) }, { rotateX: `${CARD_TILT}deg` }] }]}>{children}</View>
    </View>
  )
}

export const CardPerspective = ({ card, chip }: Pick<CardFaceProps, 'card' | 'chip'>) => (
  <CardStage>
    <CardFace edge card={card} chip={chip} />
  </CardStage>
)

const styles = StyleSheet.create({
  stage: { width: '100%', aspectRatio: CARD_PERSPECTIVE_ASPECT_RATIO },
  lying: { position: 'absolute', bottom: 0, left: 0, right: 0, transformOrigin: '50% 100%' },
})
