import { StyleSheet, View } from 'react-native'
import { newsText } from '@/features/payments'
import { useTranslation, type TranslateFn } from '@/i18n'
import { Button, LOOK_FIRST_MS, Problem, ShimmerText, TouchShield } from '@/ui'
import { useLowWindow } from '@/ui/hooks'
import { AppScreenShell } from '@/ui/layout'
import { spacingTokens } from '@/ui/tokens'
import { resolvePriceErrorMessage, resolveSwapErrorMessage, type SwapErrorMessage } from '../run'
import { ExchangeDetails, type ReviewedExchange } from './ExchangeDetails'
import { PriceCountdown } from './PriceCountdown'
import { isRunning, keepsPrice, type ReviewPhase } from './review-phase'

type ReviewPageProps = {
  exchange: ReviewedExchange
  /** Its price is shown, not taken. */
  isOld?: boolean
  /** When its price came; 0 before any. */
  pricedAt: number
  /** Why there is no price. */
  priceError?: unknown
  phase: ReviewPhase
  acceptedSol: string | null
  onBack?: () => void
  onConfirm: () => void
}

export function ReviewPage({ exchange, isOld = false, pricedAt, priceError, phase, acceptedSol, onBack, onConfirm }: ReviewPageProps) {
  const { t } = useTranslation()
  const failure = phase.is === 'error' ? explain(phase, t) : undefined
  const hasPrice = exchange.result !== undefined && !isOld
  const problems = new Set([failure?.message, !hasPrice && priceError ? resolvePriceErrorMessage(priceError, t) : undefined])
  const problem = [...problems].filter(Boolean).join('\n')
  const runs = isRunning(phase)
  const isCounting = !keepsPrice(phase) && (hasPrice || !pricedAt)
  return (
    <AppScreenShell
      title={t('swap.reviewTitle')}
      titleFits={useLowWindow()}
      onBack={onBack}
      footer={
        <>
          <Progress phase={phase} />
          {problem && (
            <View style={styles.progress}>
              <Problem text={problem} />
            </View>
          )}
          <View>
            <Button fullWidth loading={runs || (!hasPrice && !problem)} disabled={!hasPrice || failure?.retryable === false} onPress={onConfirm}>
              {t(failure?.retryable ? 'swap.tryAgain' : 'swap.confirm')}
            </Button>
            {failure && <TouchShield since="failed" ms={LOOK_FIRST_MS} />}
          </View>
        </>
      }
    >
      <View style={styles.content}>
        <View aria-hidden={!isCounting} style={!isCounting && styles.unseen}>
          <PriceCountdown updatedAt={pricedAt} />
        </View>
        <ExchangeDetails exchange={exchange} acceptedSol={acceptedSol} />
      </View>
    </AppScreenShell>
  )
}

/** Whoever hears of an earlier exchange can always try again. */
const explain = ({ error, news }: Extract<ReviewPhase, { is: 'error' }>, t: TranslateFn): SwapErrorMessage =>
  news ? { message: newsText(news, t), retryable: true } : resolveSwapErrorMessage(error, t)

function Progress({ phase }: { phase: ReviewPhase }) {
  const { t } = useTranslation()
  if (phase.is !== 'processing' && phase.is !== 'submitted') return null
  const stage = phase.is === 'submitted' ? 'confirming' : phase.stage
  return (
    <View role="status" style={styles.progress}>
      <ShimmerText text={t(`swap.stages.${stage}`)} height={26} shimmerMs={SWEEP_MS} />
      {phase.is === 'submitted' && <ShimmerText text={t('swap.submittedHint')} height={52} shimmerMs={SWEEP_MS} />}
    </View>
  )
}

const SWEEP_MS = 1250

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacingTokens.screenPadding, gap: 16 },
  unseen: { opacity: 0 },
  // Beside the button, where a low window shows it, too.
  progress: { gap: 8, paddingTop: 12, paddingBottom: 16 },
})
