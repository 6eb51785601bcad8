/*
 * Draws the body of a card: an outer view carries the shadow, and an inner one holds the glass, a
 * gradient and the children. The two are apart because the inner view clips to its round corners,
 * while the shadow has to fall outside them. The gradient comes before the children, so it lies
 * beneath them, and it takes no touches.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/ui/tokens'

/**
 * Width over height: a card 318 wide is about 195 high.
 */
export const CARD_FACE_ASPECT_RATIO = 49 / 30

/**
 * The colour `edge` is renamed, as the component has a prop of that name.
 */
const { glass, tiltGlass, tiltLip, tiltGradient, sheen, border, edge: lip, shadow } = colors.card

/** A card's body. With `edge` it is made for lying down, where light falls on its far side and its thickness shows. */
export const CardSurface = ({ edge = false, children }: { edge?: boolean; children?: ReactNode }) => (
  <View style={[styles.shadow, edge ? styles.thick : styles.thin]}>
    <View style={[styles.body, edge ? styles.lying : styles.standing]}>
      {edge ? (
        <LinearGradient colors={tiltGradient} locations={[0, 0.5, 1]} pointerEvents="none" style={StyleSheet.absoluteFill} />
      ) : (
        <LinearGradient colors={sheen} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} pointerEvents="none" style={StyleSheet.absoluteFill} />
      )}
      {children}
    </View>
  </View>
)

/**
 * Listed after the lip in both shadows, so the lip is painted on top of it.
 */
const DROP = `0px 20px 20px ${shadow}`

const styles = StyleSheet.create({
  shadow: { width: '100%', borderRadius: 20 },
  thin: { boxShadow: `0px 2px 0px ${lip}, ${DROP}` },
  thick: { boxShadow: `0px ${16 / 3}px 0px ${lip}, ${DROP}` },
  body: { width: '100%', aspectRatio: CARD_FACE_ASPECT_RATIO, borderRadius: 20, overflow: 'hidden' },
  standing: { backgroundColor: glass, borderWidth: 0.5, borderColor: border },
  lying: { backgroundColor: tiltGlass, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: tiltLip },
})
