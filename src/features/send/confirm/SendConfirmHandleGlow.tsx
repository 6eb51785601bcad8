/*
 * Draws a round light in a square three times as wide as the given size, strongest in the middle
 * and gone at the edge.
 */
import { memo, useId } from 'react'
import { Defs, RadialGradient, Rect, Stop, Svg } from 'react-native-svg'

/** Light that spreads from behind something round of this size. */
export const SendConfirmHandleGlow = memo(function SendConfirmHandleGlow({ size, intensity = 0.5 }: { size: number; intensity?: number }) {
  // On the web an SVG id counts for the whole page, so two glows with a fixed id would share one
  // gradient.
  const id = useId()
  // A size of 60 gives a side of 180, so the light reaches 60 beyond each edge.
  const side = 3 * size
  return (
    <Svg width={side} height={side} pointerEvents="none" style={{ position: 'absolute' }}>
      <Defs>
        <RadialGradient id={id} cx="50%" cy="50%" r="50%">
          <Stop offset="0%" stopColor="#FFFFFF" stopOpacity={0.9 * intensity} />
          <Stop offset="45%" stopColor="#A9C3FB" stopOpacity={0.35 * intensity} />
          <Stop offset="100%" stopColor="#0E4ED4" stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Rect width={side} height={side} fill={`url(#${id})`} />
    </Svg>
  )
})
