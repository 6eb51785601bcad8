/*
 * Draws one card with a label over a value and, when a copy handler is given, a button beside
 * them. The label is cut to one line, but the value may wrap, so that it can be read in full.
 */
import { View } from 'react-native'
import { CopyButton, Text } from '@/ui'
import { SettingsSectionCard } from '@/ui/settings'
import { typographyStyles } from '@/ui/tokens'

/**
 * Without `onCopy` there is no button, and `copyAccessibilityLabel` goes unused; when it is left
 * out, the button is announced by `label`.
 */
type DepositAddressTagCardProps = { label: string; value: string; onCopy?: () => void; copyAccessibilityLabel?: string }

/** What a payer has to name beside the address. */
export const DepositAddressTagCard = ({ label, value, onCopy, copyAccessibilityLabel = label }: DepositAddressTagCardProps) => (
  <SettingsSectionCard>
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingHorizontal: 12 }}>
      <View style={{ flex: 1, minWidth: 0 }}>
        <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
          {label}
        </Text>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary">
          {value}
        </Text>
      </View>
      {onCopy && <CopyButton accessibilityLabel={copyAccessibilityLabel} onPress={onCopy} />}
    </View>
  </SettingsSectionCard>
)
