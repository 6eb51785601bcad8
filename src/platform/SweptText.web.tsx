/*
 * Paints colour and light as one background, clipped to the letters, and moves only the light by
 * animating the background's position. The caller's style comes first in the list, so that a
 * colour in it cannot cover the background.
 */
import { useEffect, useRef } from 'react'
import { Text, type TextStyle } from 'react-native'
import type * as phone from './SweptText'

/** The light is the background of the letters themselves. */
export const SweptText: typeof phone.SweptText = ({ text, height, style, color, light, lightWidth, sweepMs }) => {
  const letters = useRef<Text>(null)
  useEffect(() => {
    // Where elements have no animate, the light simply stands still. A new width or duration
    // starts the sweep over.
    const sweep = (letters.current as unknown as HTMLElement).animate?.(
      { backgroundPosition: [`${-lightWidth}px 0`, `${lightWidth}px 0`] },
      { duration: sweepMs, iterations: Infinity },
    )
    return () => sweep?.cancel()
  }, [lightWidth, sweepMs])

  return (
    <Text
      ref={letters}
      style={[
        style,
        {
          width: '100%',
          minHeight: height,
          userSelect: 'none',
          color: 'transparent',
          backgroundColor: color,
          backgroundImage: `linear-gradient(90deg, transparent, ${light}, transparent)`,
          backgroundSize: `${lightWidth}px 100%`,
          backgroundRepeat: 'no-repeat',
          backgroundClip: 'text',
        } as TextStyle,
      ]}
    >
      {text}
    </Text>
  )
}
