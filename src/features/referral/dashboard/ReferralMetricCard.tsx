/*
 * Draws small cards with an icon, a value and a label, side by side in a row of full width.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

/**
 * Spread after the typography styles, so these settings win. Long sums or labels shrink to 60 % at
 * most instead of wrapping.
 */
const ONE_LINE = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.6 }

export const ReferralMetricCardsRow = ({ children }: { children: ReactNode }) => <View style={{ width: '100%', flexDirection: 'row', gap: 16 }}>{children}</View>

/**
 * Equal flex gives the cards of a row the same width, and minWidth 0 lets a card be narrower than
 * its text, so a long value shrinks and does not push its neighbour aside.
 */
export const ReferralMetricCard = ({ icon, value, label }: { icon: ReactNode; value: string; label: string }) => (
  <View style={{ flex: 1, minWidth: 0, padding: 16, gap: 12, borderRadius: 20, backgroundColor: colors.surface.secondary }}>
    {icon}
    <View style={{ gap: 2 }}>
      <Text {...typographyStyles.title3Emphasized} color="$textPrimary" {...ONE_LINE}>
        {value}
      </Text>
      <Text {...typographyStyles.footnoteRegular} color="$textTertiary" {...ONE_LINE}>
        {label.trim()}
      </Text>
    </View>
  </View>
)
