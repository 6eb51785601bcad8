/*
 * Shows an icon beside a title with a subtitle below, for use in a list of such rows.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '../Text'
import { typographyStyles } from '../tokens/text-styles'

/**
 * Width of the icon's column, which does not shrink. Narrower icons are centred in it, so the
 * titles of stacked rows begin at the same place. The icon itself is not resized.
 */
export const BENEFIT_ICON_SIZE = 28

export function BenefitRow({ icon, title, subtitle }: { icon: ReactNode; title: string; subtitle: string }) {
  return (
    <View style={{ width: '100%', flexDirection: 'row', alignItems: 'flex-start', gap: 12 }}>
      <View style={{ width: BENEFIT_ICON_SIZE, flexShrink: 0, alignItems: 'center', justifyContent: 'center' }}>{icon}</View>
      <View style={{ flex: 1, gap: 2 }}>
        <Text {...typographyStyles.calloutEmphasized} color="$textPrimary">
          {title}
        </Text>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
          {subtitle}
        </Text>
      </View>
    </View>
  )
}
