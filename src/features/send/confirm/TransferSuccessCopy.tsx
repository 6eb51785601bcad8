import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CompletionCopy, CompletionSparkleOverlay } from '@/ui/completion'

type TransferSuccessCopyProps = {
  title: string
  amountLabel: string
  /** The rows below the amount. */
  children?: ReactNode
  onOkay: () => void
}

export function TransferSuccessCopy({ title, amountLabel, children, onOkay }: TransferSuccessCopyProps) {
  const { t } = useTranslation()
  return (
    <View style={{ flex: 1 }}>
      <CompletionSparkleOverlay />
      <CompletionCopy title={title} amount={amountLabel} button={t('send.success.okay')} onPress={onOkay}>
        {children}
      </CompletionCopy>
    </View>
  )
}
