/*
 * Draws the small round badges that sit on an avatar: the app's mark, a card network or a
 * country's flag. The first two share `Badge`, a disc ringed in the colour of the surface behind
 * it. A flag is no such disc, so `CountryBadge` lays the same ring over it as a view of its own.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { UlveraIcon, VisaIcon } from '@/icons'
import type { CardNetwork } from '@/money'
import { CountryFlag, Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors } from '@/ui/tokens'
import { fontFamilyForWeight } from '@/ui/tokens/font-faces'

type BadgeProps = { size: number; color?: string; surface?: string; children: ReactNode }

/** Cuts a badge out of the avatar beneath. */
const edge = { borderColor: colors.surface.secondary, borderWidth: 2 }

/**
 * `color` falls back to `surface`, so a badge without a colour is filled like its ring.
 * `borderColor` must stay behind the spread, or the one in `edge` would win over `surface`.
 */
const Badge = ({ size, surface = colors.surface.secondary, color = surface, children }: BadgeProps) => (
  <Disc size={size} color={color} {...edge} borderColor={surface}>
    {children}
  </Disc>
)

export const UlveraBadge = ({ size }: { size: number }) => (
  <Badge size={size} color={colors.accent.blue}>
    <UlveraIcon size={Math.max(6, Math.round(size * 0.55))} color={colors.text.primary} />
  </Badge>
)

/** `surface` is what lies behind the card. */
export function CardNetworkBadge({ network, size, surface }: { network: CardNetwork; size: number; surface?: string }) {
  // A badge of 16 gives 7 (from 7.2). One of 10 would give 5, and the lower bound lifts it to 6.
  const fontSize = Math.max(6, Math.round(size * 0.45))
  return (
    <Badge size={size} surface={surface}>
      {network === 'visa' ? (
        <VisaIcon size={Math.max(8, Math.round(size * 0.75))} />
      ) : (
        <Text allowFontScaling={false} fontFamily={fontFamilyForWeight('700')} fontWeight="700" fontSize={fontSize} lineHeight={fontSize + 1} color="$textPrimary">
          MC
        </Text>
      )}
    </Badge>
  )
}

export const CountryBadge = ({ countryCode, size }: { countryCode: string; size: number }) => (
  <View>
    <CountryFlag isoCode={countryCode} size={size} />
    <View style={[StyleSheet.absoluteFill, edge, { borderRadius: size / 2 }]} />
  </View>
)
