/*
 * Draws the large title and the subtitle centred under each other; an absent or empty one takes no
 * room. A long title wraps freely, while the subtitle is cut after two lines.
 */
import { View } from 'react-native'
import { Text } from '../Text'
import { typographyStyles } from '../tokens/text-styles'

export function HeaderText({ title, subtitle }: { title?: string; subtitle?: string }) {
  return (
    <View style={{ width: '100%', alignItems: 'center', gap: 4 }}>
      {title ? (
        <Text {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center">
          {title}
        </Text>
      ) : null}
      {subtitle ? (
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center" numberOfLines={2}>
          {subtitle}
        </Text>
      ) : null}
    </View>
  )
}
