/*
 * Fills a step that has no account to show, either with a spinner while the records are being read
 * or with a notice and a button that reads them again. The caller decides which of the two fits
 * and supplies the error and the way to retry.
 */
import { useState } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { resolveFiatGateReason } from '@/api'
import { useTranslation } from '@/i18n'
import { WarningIcon } from '@/icons'
import { Button, EmptyState } from '@/ui'
import { colors } from '@/ui/tokens'

type AccountsUnavailableProps = {
  /** Only the bank side itself may send people to the identity check. */
  error: unknown
  /**
   * Has to resolve even if reading fails again, because only then does the button stop loading.
   */
  onRetry: () => Promise<unknown>
}

/** Stands in the middle of a step that has nothing to show. */
export function AccountsUnavailable({ error, onRetry }: AccountsUnavailableProps) {
  const { t } = useTranslation()
  const [isRetrying, setRetrying] = useState(false)
  const retry = async () => {
    setRetrying(true)
    await onRetry()
    setRetrying(false)
  }
  return (
    <View style={middle}>
      <EmptyState
        icon={<WarningIcon size={40} color={colors.text.secondary} />}
        title={t('virtualAccount.details.error.title')}
        description={t(resolveFiatGateReason(error) ? 'virtualAccount.details.error.description' : 'virtualAccount.details.error.loadFailed')}
        action={
          <Button fullWidth loading={isRetrying} onPress={() => void retry()}>
            {t('virtualAccount.details.error.retry')}
          </Button>
        }
      />
    </View>
  )
}

export const AccountsLoading = () => (
  <View style={middle}>
    <ActivityIndicator color={colors.text.secondary} />
  </View>
)

/**
 * `flexGrow` takes up the room left in the step, without which there would be nothing to centre
 * in.
 */
const middle = { flexGrow: 1, justifyContent: 'center', paddingVertical: 24 } as const
