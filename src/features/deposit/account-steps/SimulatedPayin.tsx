/*
 * Offers a button that plays a fixed pay-in through the backend and reports the outcome in a
 * system notice, whether it succeeded or failed.
 */
import { useMutation } from '@tanstack/react-query'
import { FIAT_TRANSACTIONS_QUERY_KEY, PORTFOLIO_QUERY_KEY, simulatePayin, TRANSACTION_HISTORY_QUERY_KEY } from '@/api'
import { readAgain } from '@/api/query-client'
import { useTranslation } from '@/i18n'
import { showSystemNotice } from '@/platform/system-alert'
import { Button } from '@/ui'

/**
 * Sent as it stands and also shown in the button's label.
 */
const AMOUNT = '100.00'

/** For developers, so its texts are not translated. */
export function SimulatedPayin() {
  const { t } = useTranslation()
  const tell = (title: string, message: string) => void showSystemNotice({ title, message, closeLabel: t('kyc.common.okay') })
  const { mutate, isPending } = useMutation({
    mutationFn: () => simulatePayin(AMOUNT),
    onSuccess: async ({ amount, currency, token, status }) => {
      // Balances and histories are read again before the notice appears, so they are current
      // behind it. The mutation waits for this handler, which keeps the button disabled meanwhile.
      await readAgain(PORTFOLIO_QUERY_KEY, TRANSACTION_HISTORY_QUERY_KEY, FIAT_TRANSACTIONS_QUERY_KEY)
      tell('Simulated pay-in', `${amount} ${currency} → ${token} (${status})`)
    },
    onError: (error) => tell('Simulate pay-in failed', error.message),
  })
  return (
    <Button fullWidth variant="secondary" disabled={isPending} onPress={() => mutate()}>
      {isPending ? 'Simulating…' : `Simulate pay-in ${AMOUNT} EUR`}
    </Button>
  )
}
