/*
 * Draws the chosen currency as an icon with one line of text, either as a button or, when locked,
 * as a plain view. Both forms share the same content element and style list, so locking takes away
 * only the chevron and the press. An error reddens the text and the chevron, and on the pill the
 * background too.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ChevronDownIcon } from '@/icons'
import { TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

export type CurrencyTriggerLook = {
  /** In the colours of an error. */
  error?: boolean
  /** Shows the currency and opens nothing. */
  locked?: boolean
  /** A plain row in place of the pill. */
  inline?: boolean
}

type CurrencyTriggerProps = CurrencyTriggerLook & { icon: ReactNode; text: string; name: string; onPress: () => void }

export function CurrencyTrigger({ icon, text, name, error = false, locked = false, inline = false, onPress }: CurrencyTriggerProps) {
  // Later styles win, so `wrong` has to follow `pill` to replace its background. An inline row has
  // no background to replace and skips it.
  const look = [styles.row, inline ? styles.inline : styles.pill, !inline && error && styles.wrong]
  const content = (
    <>
      {icon}
      <Text {...typographyStyles.subheadlineEmphasized} color={error ? '$accentRed' : '$textPrimary'} flexShrink={1} numberOfLines={1}>
        {text}
      </Text>
      {!locked && <ChevronDownIcon size={16} color={error ? colors.accent.red : colors.text.tertiary} />}
    </>
  )
  if (locked) return <View style={look}>{content}</View>
  return (
    <TapArea accessibilityLabel={`${name}, ${text}`} pressedOpacity={0.85} style={look} onPress={onPress}>
      {content}
    </TapArea>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  pill: { gap: 8, paddingVertical: 8, paddingLeft: 8, paddingRight: 12, borderRadius: 19, backgroundColor: colors.surface.transparent },
  wrong: { backgroundColor: colors.accentTransparent.red },
  inline: { gap: 4 },
})
