/*
 * Draws a short text on one line in a rounded capsule, in one of a few fixed forms.
 */
import { View } from 'react-native'
import { Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

/**
 * `height` and `paddingHorizontal` go straight into the style of the view; `font` and `color`
 * belong to the text.
 */
const FORMS = {
  /** Beside a line of text. */
  small: { height: 20, paddingHorizontal: 8, font: typographyStyles.caption2Emphasized, color: '$textSecondary' },
  title: { height: 28, paddingHorizontal: 12, font: typographyStyles.footnoteMedium, color: '$textSecondary' },
  value: { height: 28, paddingHorizontal: 12, font: typographyStyles.subheadlineEmphasized, color: '$textPrimary' },
} as const

export function Pill({ form, children }: { form: keyof typeof FORMS; children: string }) {
  // What remains in `size` is spread as style. Half the height as radius makes the ends round: 28
  // gives 14.
  const { font, color, ...size } = FORMS[form]
  return (
    <View style={{ ...size, flexShrink: 0, justifyContent: 'center', borderRadius: size.height / 2, backgroundColor: colors.surface.transparent }}>
      <Text {...font} color={color} numberOfLines={1}>
        {children}
      </Text>
    </View>
  )
}
