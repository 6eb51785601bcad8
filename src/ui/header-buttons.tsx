import type { ReactNode } from 'react'
import { Pressable, View, type ColorValue } from 'react-native'
import { touchArea } from '@/platform/touch-area'
import { useTranslation } from '@/i18n'
import { ArrowLeftIcon, CloseIcon } from '@/icons'
import { Text } from './Text'
import { colors } from './tokens/palette'
import { typographyStyles } from './tokens/text-styles'

/** Other round things in headers are as large. */
export const APP_HEADER_CIRCLE_BUTTON_SIZE = 40
export const APP_HEADER_ICON_SIZE = 20
export const HEADER_BACKDROP_BLUR_INTENSITY = 20

type HeaderButtonProps = {
  onPress?: () => void
  tone?: 'transparent' | 'pressed'
  /** Asks for a blurred backdrop. The phones of today draw the plain fill in its place. */
  blur?: boolean
}

type AppHeaderCircleButtonProps = HeaderButtonProps & {
  children?: ReactNode
  /** Shown in place of the icon. */
  label?: string
  accessibilityLabel?: string
  disabled?: boolean
}

const SLOP = 4
const ENLARGED_TOUCH = touchArea(SLOP)

export function AppHeaderCircleButton({ onPress, children, label, accessibilityLabel = label, disabled = false, tone = 'transparent' }: AppHeaderCircleButtonProps) {
  const hasLabel = label !== undefined
  return (
    <Pressable
      {...ENLARGED_TOUCH}
      onPress={onPress}
      disabled={disabled}
      role="button"
      aria-label={accessibilityLabel}
      aria-disabled={disabled}
      style={({ pressed }) => [ENLARGED_TOUCH.style, { borderRadius: APP_HEADER_CIRCLE_BUTTON_SIZE / 2 + SLOP, opacity: disabled ? 0.4 : pressed ? 0.5 : 1 }]}
    >
      <View
        pointerEvents="none"
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
          height: APP_HEADER_CIRCLE_BUTTON_SIZE,
          width: hasLabel ? undefined : APP_HEADER_CIRCLE_BUTTON_SIZE,
          paddingHorizontal: hasLabel ? 16 : 0,
          borderRadius: APP_HEADER_CIRCLE_BUTTON_SIZE / 2,
          backgroundColor: tone === 'pressed' ? colors.surface.pressed : colors.surface.transparent,
        }}
      >
        {hasLabel ? (
          <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
            {label}
          </Text>
        ) : (
          children
        )}
      </View>
    </Pressable>
  )
}

type HeaderActionProps = HeaderButtonProps & { tintColor?: ColorValue }

export function AppHeaderCloseButton({ tintColor = colors.text.primary, accessibilityLabel, ...rest }: HeaderActionProps & { accessibilityLabel?: string }) {
  const { t } = useTranslation()
  return (
    <AppHeaderCircleButton {...rest} accessibilityLabel={accessibilityLabel ?? t('kycGate.close')}>
      <CloseIcon size={APP_HEADER_ICON_SIZE} color={String(tintColor)} />
    </AppHeaderCircleButton>
  )
}

/** `label` is for screen readers only. */
export function AppHeaderBackButton({ tintColor = colors.text.primary, label, ...rest }: HeaderActionProps & { label?: string }) {
  const { t } = useTranslation()
  return (
    <AppHeaderCircleButton {...rest} accessibilityLabel={label ?? t('kyc.common.back')}>
      <ArrowLeftIcon size={APP_HEADER_ICON_SIZE} color={String(tintColor)} />
    </AppHeaderCircleButton>
  )
}
