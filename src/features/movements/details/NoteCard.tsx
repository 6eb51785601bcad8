import { View } from 'react-native'
import { Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

/** A text as somebody wrote it, under its label. */
export const NoteCard = ({ label, children }: { label: string; children?: string }) => (
  <View style={{ padding: 16, gap: 4, borderRadius: 20, backgroundColor: colors.surface.pressed }}>
    <Text {...typographyStyles.footnoteRegular} color="$textTertiary">
      {label}
    </Text>
    <Text {...typographyStyles.subheadlineMedium} color="$textPrimary">
      {children}
    </Text>
  </View>
)
