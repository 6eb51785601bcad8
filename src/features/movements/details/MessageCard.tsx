import { View } from 'react-native'
import type { TransactionHistoryItem } from '@/api'
import { useTranslation } from '@/i18n'
import { Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

export function MessageCard({ entry, isIncoming }: { entry: TransactionHistoryItem; isIncoming: boolean }) {
  const { t } = useTranslation()
  const name = entry.counterpartyFirstName || entry.counterpartyUsername
  const label = name ? t(isIncoming ? 'activity.details.messageFrom' : 'activity.details.messageTo', { name }) : t('activity.details.message')
  return (
    <View style={{ padding: 16, gap: 4, borderRadius: 20, backgroundColor: colors.surface.pressed }}>
      <Text {...typographyStyles.footnoteRegular} color="$textTertiary">
        {label}
      </Text>
      <Text {...typographyStyles.subheadlineMedium} color="$textPrimary">
        {entry.memo}
      </Text>
    </View>
  )
}
