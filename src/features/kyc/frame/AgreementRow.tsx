/*
 * Draws a consent row that works as one large checkbox. It holds no state: a press calls onToggle,
 * and the tick changes only when the parent passes a new value for checked.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { CheckIcon } from '@/icons'
import { Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'

type AgreementRowProps = {
  /** A text, which may hold links. */
  label: ReactNode
  checked: boolean
  onToggle: () => void
}

/**
 * The whole row takes the press and carries the checkbox role, so the disc inside is only a
 * picture of the state.
 */
export const AgreementRow = ({ label, checked, onToggle }: AgreementRowProps) => (
  <Pressable
    role="checkbox"
    aria-checked={checked}
    onPress={onToggle}
    style={({ pressed }) => [styles.row, { backgroundColor: pressed ? colors.input.focusBg : colors.input.bg }]}
  >
    {checked ? (
      <Disc size={BOX_SIZE} color={colors.accent.green}>
        <CheckIcon size={14} color={colors.text.primary} />
      </Disc>
    ) : (
      <Disc size={BOX_SIZE} color="transparent" borderColor={colors.border10} borderWidth={1.5} />
    )}
    <View style={styles.label}>
      <Text {...typographyStyles.subheadlineRegular} color="$textPrimary">
        {label}
      </Text>
    </View>
  </Pressable>
)

/**
 * Shared by the ticked and the empty disc, so the label does not shift when the row is toggled.
 */
const BOX_SIZE = 22

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 20, borderWidth: 1, borderColor: colors.border5 },
  label: { flex: 1 },
})
