/*
 * Draws a single row, icon and placeholder text, that passes a press to onPress and holds no input
 * of its own. The height comes from the metrics of the real search input, so the two stay equally
 * tall. Without an accessibilityLabel the placeholder serves as the label.
 */
import { SearchEmptyIcon } from '@/icons'
import { searchInputMetrics, TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

type RecipientSearchButtonProps = { placeholder: string; onPress: () => void; accessibilityLabel?: string }

/** Looks like a search field, and opens the page that has one. */
export const RecipientSearchButton = ({ placeholder, onPress, accessibilityLabel = placeholder }: RecipientSearchButtonProps) => (
  <TapArea
    onPress={onPress}
    accessibilityLabel={accessibilityLabel}
    pressedOpacity={1}
    style={{
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      height: searchInputMetrics.height,
      paddingHorizontal: 12,
      borderRadius: 20,
      backgroundColor: colors.surface.pressed,
    }}
  >
    <SearchEmptyIcon size={20} />
    <Text {...typographyStyles.calloutMedium} color="$inputPlaceholder" numberOfLines={1} flex={1}>
      {placeholder}
    </Text>
  </TapArea>
)
