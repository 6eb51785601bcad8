/*
 * Draws a switch of two halves with a highlight that slides to the chosen one. It keeps no choice
 * of its own: a press reports the tab, and the highlight moves once the caller passes the new
 * value back.
 */
import { View } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useTranslation } from '@/i18n'
import { DiagonalArrowIcon } from '@/icons'
import { TapArea, Text } from '@/ui'
import { useMeasuredWidth, useSlide } from '@/ui/hooks'
import { colors, typographyStyles } from '@/ui/tokens'

export type QrTab = 'send' | 'receive'

type ProfileQrTabSwitchProps = { value: QrTab; onChange: (tab: QrTab) => void }

/**
 * One arrow icon serves both tabs, turned half round for 'receive'.
 */
const ROTATIONS = { send: 0, receive: 180 }
const HEIGHT = 48

export function ProfileQrTabSwitch({ value, onChange }: ProfileQrTabSwitchProps) {
  const { t } = useTranslation()
  const [width, measure] = useMeasuredWidth()
  const slide = useSlide(value === 'send' ? 0 : 1)
  // Scales the slide by half the measured width. In a row 320 wide the highlight stands at 0 for
  // 'send', at 80 halfway and at 160 for 'receive'.
  const highlight = useAnimatedStyle(() => ({ transform: [{ translateX: (slide.value * width) / 2 }] }))
  return (
    <View style={{ padding: 4, borderRadius: HEIGHT / 2 + 4, backgroundColor: colors.surface.secondary }}>
      <View onLayout={measure} style={{ flexDirection: 'row' }}>
        <Animated.View
          style={[{ position: 'absolute', width: width / 2, height: HEIGHT, borderRadius: HEIGHT / 2, backgroundColor: colors.surface.pressed }, highlight]}
        />
        {(['send', 'receive'] as const).map((tab) => {
          const isSelected = tab === value
          return (
            <TapArea key={tab} allowRepeatPress aria-selected={isSelected} onPress={() => onChange(tab)} style={segment}>
              <DiagonalArrowIcon size={14} rotation={ROTATIONS[tab]} color={isSelected ? colors.text.primary : colors.text.secondary} />
              <Text {...typographyStyles.subheadlineEmphasized} color={isSelected ? '$textPrimary' : '$textSecondary'} numberOfLines={1}>
                {t(`profile.qr.${tab}`)}
              </Text>
            </TapArea>
          )
        })}
      </View>
    </View>
  )
}

/**
 * flex: 1 gives each of the two segments half of the row, which matches the highlight's width / 2.
 * A gap between them would put the two out of line.
 */
const segment = { flex: 1, height: HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, borderRadius: HEIGHT / 2 } as const
