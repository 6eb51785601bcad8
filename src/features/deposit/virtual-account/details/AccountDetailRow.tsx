/*
 * Draws one detail of an account as a label above its value, with room for a control at the end.
 * AccountDetailRow does the layout, and AccountDetailCopyRow fills it from a field and adds a
 * button that hands the value to onCopy, leaving the copying itself to the parent.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CopyButton, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { fieldLabel, type AccountDetailField } from './account-details'

type AccountDetailRowProps = {
  label: string
  /** The value: a text, or whatever stands in its place. */
  children: ReactNode
  trailing?: ReactNode
  multiline?: boolean
}

/** A label over its value. */
export const AccountDetailRow = ({ label, children, trailing, multiline = false }: AccountDetailRowProps) => (
  <View style={[styles.row, { minHeight: multiline ? 86 : 64 }]}>
    <View style={styles.texts}>
      <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
        {label}
      </Text>
      {typeof children === 'string' ? (
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary">
          {children}
        </Text>
      ) : (
        children
      )}
    </View>
    {trailing}
  </View>
)

export function AccountDetailCopyRow({ field, onCopy }: { field: AccountDetailField; onCopy: (value: string) => void }) {
  const { t } = useTranslation()
  const label = fieldLabel(field, t)
  // The label is part of the button's spoken name, so that a screen reader can tell the copy
  // buttons of several rows apart. The value goes out without the label.
  const copy = <CopyButton accessibilityLabel={t('a11y.copy', { label })} onPress={() => onCopy(field.value)} />
  return (
    <AccountDetailRow label={label} multiline={field.multiline} trailing={copy}>
      {field.value}
    </AccountDetailRow>
  )
}

/**
 * The texts take the width that the trailing control leaves, so a long value wraps beside the
 * control.
 */
const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingVertical: 10, borderRadius: 20 },
  texts: { flex: 1, minWidth: 0 },
})
