import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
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

const styles = StyleSheet.create({ fade: { position: 'absolute', left: 0, right: 0, bottom: '100%', height: FADE_HEIGHT } })
