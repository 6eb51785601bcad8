import { View } from 'react-native'
import { Text } from './Text'
import { typographyStyles } from './tokens/text-styles'

type TwoLinesProps = { upper: string; lower?: string; gap?: number; atEnd?: boolean }

/** A name over a detail, or, at the row's end, an amount over another, which keeps its room when names are long. */
export const TwoLines = ({ upper, lower, gap, atEnd = false }: TwoLinesProps) => (
  <View style={atEnd ? { flexShrink: 0, maxWidth: '60%', alignItems: 'flex-end', gap } : { flex: 1, minWidth: 0, gap }}>
    <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
      {upper}
    </Text>
    {lower === undefined ? null : (
      <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
        {lower}
      </Text>
    )}
  </View>
)
