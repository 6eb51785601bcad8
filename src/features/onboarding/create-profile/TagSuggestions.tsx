/*
 * Shows tags as a wrapping row of tappable chips and hands the tapped one to onChoose. The @ is
 * for display; the callback gets the bare tag.
 */
import { View } from 'react-native'
import { TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

export function TagSuggestions({ tags, onChoose }: { tags: readonly string[]; onChoose: (tag: string) => void }) {
  // An empty row would still take up a gap in the parent's column.
  if (!tags.length) return null
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {tags.map((tag) => (
        <TapArea key={tag} onPress={() => onChoose(tag)} style={{ paddingHorizontal: 14, paddingVertical: 9, borderRadius: 18, backgroundColor: colors.surface.pressed }}>
          <Text {...typographyStyles.subheadlineMedium} color="$textPrimary">
            {`@${tag}`}
          </Text>
        </TapArea>
      ))}
    </View>
  )
}
