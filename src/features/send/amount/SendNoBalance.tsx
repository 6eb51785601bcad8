import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { AmountPage } from './AmountPage'
import type { SendAmountHeaderProps } from './SendAmountHeader'

/** In place of the amount step, when nothing could be sent there. */
export function SendNoBalance({ onDeposit, ...header }: SendAmountHeaderProps & { onDeposit: () => void }) {
  const { t } = useTranslation()
  return (
    <AmountPage {...header}>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 32 }}>
        <Text {...typographyStyles.headlineRegular} color="$textPrimary" textAlign="center">
          {t('send.amount.noBalanceTitle')}
        </Text>
        <Text {...typographyStyles.subheadlineMedium} color="$textSecondary" textAlign="center">
          {t('send.amount.noBalanceSubtitle')}
        </Text>
        <View style={{ marginTop: 16 }}>
          <Button size="small" onPress={onDeposit}>
            {t('home.deposit')}
          </Button>
        </View>
      </View>
    </AmountPage>
  )
}
