/*
 * Draws an on/off switch whose position follows `value` and nothing else. A press only reports the
 * opposite; once the owner passes the new `value`, an effect runs one shared number between 0 and
 * 1. The track's colour and the thumb's place are both read from that number, so they move
 * together.
 */
import { useEffect } from 'react'
import Animated, { interpolate, interpolateColor, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { SwitchArea } from '@/platform/SwitchArea'
import { colors } from '../tokens/palette'

const TRACK_WIDTH = 48
const TRACK_HEIGHT = 30
const THUMB_SIZE = 24
const THUMB_MARGIN = 3

type SwitchProps = {
  value: boolean
  /** Receives the opposite of `value`. The switch itself waits for its owner to pass it. */
  onValueChange?: (value: boolean) => void
  disabled?: boolean
  'aria-label'?: string
}

export function Switch({ value, onValueChange, disabled = false, 'aria-label': name }: SwitchProps) {
  // Starts at the end that matches `value`, so a switch that mounts switched on is drawn on,
  // without sliding there first.
  const progress = useSharedValue(value ? 1 : 0)
  useEffect(() => {
    progress.value = withTiming(value ? 1 : 0, { duration: 180 })
  }, [progress, value])

  const trackStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.value, [0, 1], [colors.surface.pressed, colors.accent.green]),
  }))
  // The thumb travels from 3 to 48 - 24 - 3 = 21, which leaves the same margin of 3 at both ends.
  const thumbStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(progress.value, [0, 1], [THUMB_MARGIN, TRACK_WIDTH - THUMB_SIZE - THUMB_MARGIN]) }],
  }))

  return (
    <SwitchArea
      name={name}
      isOn={value}
      disabled={disabled}
      onPress={() => onValueChange?.(!value)}
      style={{ width: TRACK_WIDTH, height: TRACK_HEIGHT, borderRadius: TRACK_HEIGHT / 2, flexShrink: 0 }}
    >
      <Animated.View style={[{ width: TRACK_WIDTH, height: TRACK_HEIGHT, borderRadius: TRACK_HEIGHT / 2, opacity: disabled ? 0.45 : 1 }, trackStyle]}>
        <Animated.View
          pointerEvents="none"
          style={[
            {
              position: 'absolute',
              top: (TRACK_HEIGHT - THUMB_SIZE) / 2,
              left: 0,
              width: THUMB_SIZE,
              height: THUMB_SIZE,
              borderRadius: THUMB_SIZE / 2,
              backgroundColor: colors.text.primary,
              opacity: disabled ? 0.7 : 1,
            },
            thumbStyle,
          ]}
        />
      </Animated.View>
    </SwitchArea>
  )
}
