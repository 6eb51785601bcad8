import { View } from 'react-native'
import { Text } from '../Text'
import { spacingTokens } from '../tokens/sizes'
import { typographyStyles } from '../tokens/text-styles'

const PADDING_TOP = 16
const PADDING_BOTTOM = 8

/** The height with one line, which holds until the title is measured. */
export const LARGE_TITLE_HEIGHT = typographyStyles.lTitleEmphasized.lineHeight + PADDING_TOP + PADDING_BOTTOM

const ONE_LINE = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.6 }

type LargeTitleProps = {
  title: string
  /** It becomes smaller rather than take a second line. */
  fits?: boolean
  onHeightChange: (height: number) => void
}

export function LargeTitle({ title, fits = false, onHeightChange }: LargeTitleProps) {
  return (
    <View
      onLayout={({ nativeEvent }) => onHeightChange(nativeEvent.layout.height)}
      style={{ paddingHorizontal: spacingTokens.screenPadding, paddingTop: PADDING_TOP, paddingBottom: PADDING_BOTTOM }}
    >
      <Text {...typographyStyles.lTitleEmphasized} color="$textPrimary" {...(fits && ONE_LINE)}>
        {title}
      </Text>
    </View>
  )
}
