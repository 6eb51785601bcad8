import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from './Text'
import { colors } from './tokens/palette'
import { typographyStyles } from './tokens/text-styles'

export const DetailsStatGroup = ({ children }: { children: ReactNode }) => (
  <View style={{ width: '100%', padding: 4, borderRadius: 20, backgroundColor: colors.surface.pressed }}>{children}</View>
)

/** Half a number would be another number, so texts become smaller before they are cut. */
const ONE_LINE = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.75 }

type DetailsStatRowProps = {
  label: string
  value: string
  /** For words: they run over several lines, so that all of them can be read. */
  wraps?: boolean
  /** A value with a picture of its own stands here as a whole, beside an empty `value`. */
  trailing?: ReactNode
}

export function DetailsStatRow({ label, value, wraps = false, trailing }: DetailsStatRowProps) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, width: '100%', padding: 12, borderRadius: 20 }}>
      <View style={{ flexShrink: 0, maxWidth: '60%' }}>
        <Text {...typographyStyles.subheadlineMedium} color="$textTertiary" numberOfLines={2}>
          {label}
        </Text>
      </View>
      <View style={{ flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 }}>
        {value ? (
          <Text {...typographyStyles.subheadlineMedium} color="$textPrimary" flex={1} textAlign="right" {...(!wraps && ONE_LINE)}>
            {value}
          </Text>
        ) : null}
        {trailing}
      </View>
    </View>
  )
}
