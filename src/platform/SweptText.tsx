/*
 * Shows a text in one colour with a band of light running through it. The letters are drawn twice:
 * an unseen copy in the normal layout gives the view its height, and one laid over it masks the
 * colour and the moving band. Both copies need the same style and font limit, or the mask's lines
 * would break elsewhere and no longer fit.
 */
import { StyleSheet, Text, View, type TextStyle } from 'react-native'
import MaskedView from '@react-native-masked-view/masked-view'
import { LinearGradient } from 'expo-linear-gradient'
import Animated from 'react-native-reanimated'

export type SweptTextProps = {
  text: string
  /** At least: a text of more lines takes what it needs. */
  height: number
  /** Without a colour. */
  style: TextStyle
  maxFontSizeMultiplier: number
  color: string
  /** Passes through the letters from left to right, again and again. */
  light: string
  /**
   * At least the text's width, so that the band has left the letters when the sweep starts over:
   * with 200 it runs from -200 to 200.
   */
  lightWidth: number
  sweepMs: number
}

const FADED = 'rgba(255, 255, 255, 0)'

export function SweptText({ text, height, style, maxFontSizeMultiplier, color, light, lightWidth, sweepMs }: SweptTextProps) {
  return (
    <View style={{ width: '100%', minHeight: height }}>
      <Text aria-hidden maxFontSizeMultiplier={maxFontSizeMultiplier} style={[style, { opacity: 0 }]}>
        {text}
      </Text>
      <MaskedView
        style={StyleSheet.absoluteFill}
        maskElement={
          <Text maxFontSizeMultiplier={maxFontSizeMultiplier} style={[style, { color: '#000' }]}>
            {text}
          </Text>
        }
      >
        <View style={[StyleSheet.absoluteFill, { backgroundColor: color }]} />
        <Animated.View
          style={{
            position: 'absolute',
            left: 0,
            height: '100%',
            width: lightWidth,
            animationName: { from: { transform: [{ translateX: -lightWidth }] }, to: { transform: [{ translateX: lightWidth }] } },
            animationDuration: sweepMs,
            animationIterationCount: 'infinite',
            animationTimingFunction: 'linear',
          }}
        >
          <LinearGradient colors={[FADED, light, FADED]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={{ flex: 1 }} />
        </Animated.View>
      </MaskedView>
    </View>
  )
}
