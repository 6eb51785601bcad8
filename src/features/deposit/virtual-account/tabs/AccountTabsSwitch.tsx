/*
 * Draws a row of equally wide tabs over a pill that slides to the active one. The measured width
 * of the track gives the width of one tab, and the animated index times that width gives the
 * pill's offset. The parent decides which tab is active: a tap only reports its index, and the
 * pill moves once `activeIndex` changes.
 */
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { TapArea, Text } from '@/ui'
import { useMeasuredWidth, useSlide } from '@/ui/hooks'
import { colors, typographyStyles } from '@/ui/tokens'
import { themeColor } from '@/ui/tokens/theme-keys'

export type AccountTab = { id: string; label: string }

type AccountTabsSwitchProps = {
  tabs: readonly AccountTab[]
  activeIndex: number
  onChange: (index: number) => void
  track?: '$surfaceTransparent' | '$surfaceSecondary'
  /** All labels are as bright as the active one. */
  brightInactive?: boolean
}

/**
 * Both the track's padding and the pill's top and left. They have to agree, because padding
 * doesn't shift a child with an absolute `left`.
 */
const INSET = 4
const HEIGHT = 32

export function AccountTabsSwitch({ tabs, activeIndex, onChange, track = '$surfaceTransparent', brightInactive = false }: AccountTabsSwitchProps) {
  const [trackWidth, measure] = useMeasuredWidth()
  // A track of 308 with two tabs gives (308 - 8) / 2 = 150 for each. A track narrower than both
  // insets gives 0 instead of a negative width.
  const width = Math.max(0, trackWidth - 2 * INSET) / tabs.length
  const slide = useSlide(activeIndex)
  // The index is animated, not the pixels: at 150 a tab, halfway from tab 0 to tab 1 is 75.
  const pill = useAnimatedStyle(() => ({ transform: [{ translateX: slide.value * width }] }))
  return (
    <View onLayout={measure} style={[styles.track, { backgroundColor: themeColor(track) }]}>
      <Animated.View style={[styles.pill, { width }, pill]} />
      {tabs.map(({ id, label }, index) => (
        <TapArea key={id} allowRepeatPress aria-selected={index === activeIndex} onPress={() => onChange(index)} style={styles.tab}>
          <Text
            {...typographyStyles.footnoteEmphasized}
            color={brightInactive || index === activeIndex ? '$textPrimary' : '$textTertiary'}
            textAlign="center"
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.75}
          >
            {label}
          </Text>
        </TapArea>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  track: { width: '100%', flexDirection: 'row', padding: INSET, borderRadius: HEIGHT / 2 + INSET },
  pill: {
    position: 'absolute',
    top: INSET,
    left: INSET,
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
    backgroundColor: colors.surface.transparent,
    pointerEvents: 'none',
  },
  tab: { flex: 1, minWidth: 0, height: HEIGHT, justifyContent: 'center', paddingHorizontal: 8, borderRadius: HEIGHT / 2 },
})
