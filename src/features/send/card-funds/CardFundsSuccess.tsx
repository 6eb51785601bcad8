import { useEffect } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { Text } from '@/ui'
import { CompletionCopy, triggerCompletionSuccessHaptics } from '@/ui/completion'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { SendConfirmBackground, TransferSuccessCopy } from '../confirm'
import type { CardFundsFlow } from '../transfer'

type CardFundsSuccessProps = {
  flow: CardFundsFlow
  amountLabel: string
  /** It is on its way, and the activity list will tell how it ends. */
  pending: boolean
  /** Stands in place of all else. */
  news?: string | null
  onOkay: () => void
}

const TITLES = {
  card: { done: 'send.success.youAdded', pending: 'send.success.youAreAdding' },
  cardWithdraw: { done: 'send.success.youRemoved', pending: 'send.success.youAreRemoving' },
} as const

export function CardFundsSuccess({ flow, amountLabel, pending, news, onOkay }: CardFundsSuccessProps) {
  const { t } = useTranslation()
  const { top, bottom, left, right } = useSafeAreaInsets()
  useEffect(() => {
    if (!news) triggerCompletionSuccessHaptics()
  }, [news])
  return (
    <View style={{ flex: 1 }}>
      <SendConfirmBackground sparkles="off" />
      <View style={{ flex: 1, paddingTop: top, paddingLeft: left, paddingRight: right, paddingBottom: bottom + spacingTokens.footerBottomGap }}>
        {news ? (
          <CompletionCopy title={news} button={t('send.success.okay')} onPress={onOkay} />
        ) : (
          <TransferSuccessCopy title={t(TITLES[flow][pending ? 'pending' : 'done'])} amountLabel={amountLabel} onOkay={onOkay}>
            <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
              {t(flow === 'card' ? 'send.success.to' : 'send.success.from')}{' '}
              <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary">
                {t('cards.spendingBalance')}
              </Text>
            </Text>
          </TransferSuccessCopy>
        )}
      </View>
    </View>
  )
}
