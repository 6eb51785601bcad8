import { View } from 'react-native'
import { Text } from '../Text'
import { spacingTokens } from '../tokens/sizes'
import { typographyStyles } from '../tokens/text-styles'

const PADDING_TOP = 16
const PADDING_BOTTOM = 8

/** The height with one line, which holds until the title is measured. */
export const LARGE_TITLE_HEIGHT = typographyStyles.lTitleEmphasized.lineHeight + PADDING_TOP + PADDING_BOTTOM

export function LargeTitle({ title, onHeightChange }: { title: string; onHeightChange: (height: number) => void }) {
  return (
    <View
      onLayout={({ nativeEvent }) => onHeightChange(nativeEvent.layout.height)}
      style={{ paddingHorizontal: spacingTokens.screenPadding, paddingTop: PADDING_TOP, paddingBottom: PADDING_BOTTOM }}
    >
      <Text {...typographyStyles.lTitleEmphasized} color="$textPrimary">
        {title}
      </Text>
    </View>
  )
}
