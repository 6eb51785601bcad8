import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from './Text'
import { colors } from './tokens/palette'
import { typographyStyles } from './tokens/text-styles'

export const DetailsStatGroup = ({ children }: { children: ReactNode }) => (
  <View style={{ width: '100%', padding: 4, borderRadius: 20, backgroundColor: colors.surface.pressed }}>{children}</View>
)

/** A value with a picture of its own is a whole `trailing` beside an empty `value`. */
export function DetailsStatRow({ label, value, trailing }: { label: string; value: string; trailing?: ReactNode }) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, width: '100%', padding: 12, borderRadius: 20 }}>
      <View style={{ flexShrink: 0, maxWidth: '60%' }}>
        <Text {...typographyStyles.subheadlineMedium} color="$textTertiary" numberOfLines={1}>
          {label}
        </Text>
      </View>
      <View style={{ flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 }}>
        {value ? (
          <Text {...typographyStyles.subheadlineMedium} color="$textPrimary" flex={1} textAlign="right" numberOfLines={1}>
            {value}
          </Text>
        ) : null}
        {trailing}
      </View>
    </View>
  )
}
