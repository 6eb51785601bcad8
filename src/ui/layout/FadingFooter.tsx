import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { colors } from '../tokens/palette'
import { spacingTokens } from '../tokens/sizes'

/** No more than a screen leaves free at its end, so that nothing at rest grows pale. */
export const FADE_HEIGHT = spacingTokens.sectionGap

/** On a low window, what scrolls beneath the buttons fades out above them. */
export const FadingFooter = ({ children }: { children: ReactNode }) => (
  <>
    <LinearGradient pointerEvents="none" colors={[`${colors.surface.primary}00`, colors.surface.primary]} style={styles.fade} />
    {children}
  </>
)

/** A footer that is a line of text, which has no edge of its own. */
export const Footnote = ({ children }: { children: ReactNode }) => <View style={styles.footnote}>{children}</View>

/** What has scrolled away fades out below a plain header. Laid over the form, it shows nothing at rest. */
export function FadingTop({ scrollY }: { scrollY: SharedValue<number> }) {
  const look = useAnimatedStyle(() => ({ opacity: Math.min(1, Math.max(0, scrollY.value) / FADE_HEIGHT) }))
  return (
    <Animated.View style={[styles.top, look]}>
      <LinearGradient colors={[colors.surface.primary, `${colors.surface.primary}00`]} style={StyleSheet.absoluteFill} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, bottom: '100%', height: FADE_HEIGHT },
  footnote: { paddingTop: 8 },
  top: { position: 'absolute', left: 0, right: 0, top: 0, height: FADE_HEIGHT, pointerEvents: 'none' },
})
