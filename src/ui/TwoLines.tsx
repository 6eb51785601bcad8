import { View } from 'react-native'
import { Skeleton } from './Skeleton'
import { Text } from './Text'
import { typographyStyles } from './tokens/text-styles'

/** Null: not known yet, but with its room. */
type TwoLinesProps = { upper: string | null; lower?: string | null; gap?: number; atEnd?: boolean }

/** A name over a detail, or, at the row's end, an amount over another, which keeps its room when names are long. */
export const TwoLines = ({ upper, lower, gap, atEnd = false }: TwoLinesProps) => (
  <View style={atEnd ? { flexShrink: 0, maxWidth: '60%', alignItems: 'flex-end', gap } : { flex: 1, minWidth: 0, gap }}>
    <Line textStyle="subheadlineEmphasized" color="$textPrimary" placeholder={72}>
      {upper}
    </Line>
    {lower === undefined ? null : (
      <Line textStyle="footnoteMedium" color="$textTertiary" placeholder={32}>
        {lower}
      </Line>
    )}
  </View>
)

type LineProps = { textStyle: 'subheadlineEmphasized' | 'footnoteMedium'; color: '$textPrimary' | '$textTertiary'; placeholder: number; children: string | null }

const Line = ({ textStyle, color, placeholder, children }: LineProps) =>
  children === null ? (
    <View style={{ height: typographyStyles[textStyle].lineHeight, justifyContent: 'center' }}>
      <Skeleton width={placeholder} />
    </View>
  ) : (
    <Text {...typographyStyles[textStyle]} color={color} numberOfLines={1}>
      {children}
    </Text>
  )
