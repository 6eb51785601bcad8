import { Text, type TextStyle } from 'react-native'
import type * as phone from './SweptText'

/** The light is the background of the letters themselves. */
export const SweptText: typeof phone.SweptText = ({ text, height, style, color, light, lightWidth, sweepMs }) => (
  <Text
    style={[
      style,
      {
        width: '100%',
        height,
        overflow: 'hidden',
        color: 'transparent',
        backgroundColor: color,
        backgroundImage: `linear-gradient(90deg, transparent, ${light}, transparent)`,
        backgroundSize: `${lightWidth}px 100%`,
        backgroundRepeat: 'no-repeat',
        backgroundClip: 'text',
        animationKeyframes: { from: { backgroundPosition: `${-lightWidth}px 0` }, to: { backgroundPosition: `${lightWidth}px 0` } },
        animationDuration: `${sweepMs}ms`,
        animationIterationCount: 'infinite',
        animationTimingFunction: 'linear',
      } as TextStyle,
    ]}
  >
    {text}
  </Text>
)
