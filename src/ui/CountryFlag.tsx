import { memo } from 'react'
import { Image } from 'expo-image'
import { PixelRatio, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { settings } from '@/platform/settings'
import { Disc } from './Disc'
import { colors } from './tokens/palette'

/** `pixels` is the height on the device; the service has two sizes. */
export const flagUri = (code: string, pixels: number): string => `${settings.flagsUrl}/h${pixels > 120 ? 240 : 120}/${encodeURIComponent(code.trim().toLowerCase())}.png`

export type CountryFlagProps = {
  /** Two letters in any case; "EU" too. */
  isoCode: string
  size?: number
  /** Only a numeric width, height and corner radius count. */
  style?: StyleProp<ViewStyle>
}

export const CountryFlag = memo(function CountryFlag({ isoCode, size = 20, style }: CountryFlagProps) {
  if (!isoCode.trim()) return <Disc size={size} color={colors.surface.pressed} />
  const asked = StyleSheet.flatten(style) ?? {}
  const numeric = (value: unknown, otherwise: number) => (typeof value === 'number' ? value : otherwise)
  const height = numeric(asked.height, size)
  return (
    <Image
      source={flagUri(isoCode, PixelRatio.getPixelSizeForLayoutSize(height))}
      contentFit="cover"
      // A browser would wait for the layout, and the flag would blink in even when it is at hand.
      loading="eager"
      accessible={false}
      alt=""
      style={{ width: numeric(asked.width, size), height, borderRadius: numeric(asked.borderRadius, size / 2), flexShrink: 0 }}
    />
  )
})
