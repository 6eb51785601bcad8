/*
 * Runs the confirmation from the resting handle to the result. The phase is the shared state: the
 * drag callbacks and the payment move it on, and it decides on the background, the ways out and
 * what is drawn. Views report their places to the metrics, and the track and the handle appear
 * only once those exist. Releasing the handle on the target starts `task`; a failure leads to a
 * retry button, a success to a closing page that replaces the whole slide.
 */
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { newsText, useIsInReach } from '@/features/payments'
import type { SendRecipient } from '@/features/recipients'
import type { Explanation } from '@/failures'
import { useTranslation } from '@/i18n'
import { useBackRules } from '@/navigation'
import { Button, Overlay, Text } from '@/ui'
import { CompletionCopy, HeroAmount } from '@/ui/completion'
import { AppHeaderBackButton } from '@/ui/header-buttons'
import { useLowWindow } from '@/ui/hooks'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { explainTransferError, type TransferTask } from '../transfer'
import { wayBackFrom } from './phase'
import { SendConfirmBackground } from './SendConfirmBackground'
import { SendConfirmDragHandle, SendConfirmTrack } from './SendConfirmHandle'
import { SendConfirmRecipientHeader } from './SendConfirmRecipientHeader'
import { SendConfirmSuccessView } from './SendConfirmSuccessView'
import { useSendConfirmHandle } from './use-send-confirm-handle'
import { useSendConfirmMetrics } from './use-send-confirm-metrics'
import { useSendConfirmPhase } from './use-send-confirm-phase'

export type SendConfirmationProps = {
  recipient: SendRecipient
  /**
   * Used for the amount on the slide and again on the success page, so both show the same text.
   */
  amountLabel: string
  /** Runs at each release, and must be the same one after a failure: it knows what it has sent. */
  task: TransferTask
  /**
   * Called by the back button while the handle rests or is dragged short of the target, that is
   * before a release has started the payment.
   */
  onBack: () => void
  /**
   * Called by the button of either closing page, and also when somebody goes back from there.
   */
  onSuccess: () => void
  /** Leaves while the payment goes on. */
  onAbandon: () => void
}

/** The handle at rest, the gap and the hint. */
const REST_HEIGHT = 148
/** With the back button and without it. */
const HEADER_ROW_HEIGHT = 44

/** To whom and how much. Whoever slides the handle onto the amount pays. */
export function SendConfirmation({ recipient, amountLabel, task, onBack, onSuccess, onAbandon }: SendConfirmationProps) {
  const { t } = useTranslation()
  const insets = useSafeAreaInsets()
  const isLow = useLowWindow()
  // Stays set after a retry. That does no harm to the next attempt, because the handle shows it
  // only in the phase 'error'.
  const [why, setWhy] = useState<Explanation>()
  // Tells apart two states within the phase 'dragging': on the target a release pays, before it a
  // release only lets go.
  const [isAtTarget, setAtTarget] = useState(false)

  // The error is turned into an explanation when it arrives, and the phase itself is kept by the
  // hook.
  const { state, tell, startProcessing } = useSendConfirmPhase((error) => setWhy(explainTransferError(error)))
  const { phase } = state
  // Where there is news, it takes precedence: it replaces the usual success page, or the
  // explanation below the handle, and it turns the sparkles off.
  const news = state.news && newsText(state.news, t)
  const wayBack = wayBackFrom(state)
  // Covers ways back other than the button drawn below. For 'home' exactly one callback runs:
  // `onSuccess` on the closing page, otherwise `onAbandon`. The result is false only for 'previous
  // step', the same case that the second argument names.
  useBackRules(() => {
    if (wayBack === 'home') (phase === 'successView' ? onSuccess : onAbandon)()
    return wayBack !== 'previous step'
  }, wayBack === 'previous step')

  // The same sum is the bottom padding of the measured content view below. Change both together,
  // or the metrics no longer fit the page.
  const { metrics, measure } = useSendConfirmMetrics(insets.bottom + spacingTokens.screenPadding)
  // The callbacks are memoised, so they change only with what they depend on. `onConfirmRelease`
  // hangs on `task`, which is why a caller should keep one task for the whole visit.
  const motion = useSendConfirmHandle({
    metrics,
    phase,
    isInReach: useIsInReach(),
    onDragStart: useCallback(() => void tell({ does: 'drag' }), [tell]),
    onDragCancel: useCallback(() => void tell({ does: 'let go early' }), [tell]),
    onConfirmRelease: useCallback(() => void startProcessing(task), [startProcessing, task]),
    onDragAtTargetChange: setAtTarget,
  })

  // Both success phases give the background the same `sparkles` value. The step from the mark to
  // the closing page therefore does not restart the delayed fade.
  const hasEnded = phase === 'successMark' || phase === 'successView'
  // At rest or short of the target the button goes back. On the target it vanishes, since letting
  // go there pays. During processing it appears only if the way back is 'home', and then abandons
  // the page while the payment goes on. In the error and success phases there is none.
  const leave = phase === 'idle' || (phase === 'dragging' && !isAtTarget) ? onBack : phase === 'processing' && wayBack === 'home' ? onAbandon : undefined
  // Order matters here: the background comes first, and the error overlay last, so that its retry
  // button lies above the handle. The handle is positioned absolutely and takes no room, so an
  // empty view of `REST_HEIGHT` keeps its place free and the amount is centred in what remains
  // above.
  return (
    <View style={{ flex: 1 }}>
      <SendConfirmBackground tone={phase === 'error' ? 'error' : 'default'} sparkles={phase === 'error' || news ? 'off' : hasEnded ? 'fadeAfterBeam' : 'on'} />
      <View style={{ flex: 1, paddingTop: insets.top + 12, paddingLeft: insets.left, paddingRight: insets.right }}>
        <View style={{ height: HEADER_ROW_HEIGHT, paddingHorizontal: spacingTokens.screenPadding, alignItems: 'flex-start' }}>
          {leave && (
            <Animated.View style={motion.backButtonStyle}>
              <AppHeaderBackButton onPress={leave} />
            </Animated.View>
          )}
        </View>
        <View onLayout={measure.content} style={{ flex: 1, paddingBottom: insets.bottom + spacingTokens.screenPadding }}>
          {phase === 'successView' && news ? (
            <CompletionCopy title={news} button={t('send.success.okay')} onPress={onSuccess} />
          ) : phase === 'successView' ? (
            <SendConfirmSuccessView recipient={recipient} amountLabel={amountLabel} pending={state.isPendingOutcome} onOkay={onSuccess} />
          ) : (
            <>
              {/* First, so that it runs behind the amount. */}
              {metrics && <SendConfirmTrack trackStyle={motion.trackStyle} successBeamStyle={motion.successBeamStyle} />}
              <SendConfirmRecipientHeader
                recipient={recipient}
                glows={phase === 'successMark'}
                avatarWay={metrics?.avatarWay ?? 0}
                collapseProgress={motion.collapseProgress}
                avatarGlowStyle={motion.avatarGlowStyle}
                onAvatarLayout={measure.avatar}
                onNameLayout={measure.name}
              />
              <View onLayout={measure.amount} style={{ flex: 1, justifyContent: 'center', paddingHorizontal: spacingTokens.screenPadding }}>
                <Animated.View style={motion.amountStyle}>
                  <HeroAmount label={amountLabel} />
                </Animated.View>
              </View>
              <View style={{ height: REST_HEIGHT }} />
              {metrics && (
                <SendConfirmDragHandle {...motion} phase={phase} metrics={metrics} showProcessingStatus={recipient.kind === 'bankAccount'} why={news ? undefined : why} />
              )}
            </>
          )}
        </View>
      </View>
      {phase === 'error' && (
        <Overlay interactive style={{ justifyContent: 'flex-end', padding: spacingTokens.screenPadding, paddingBottom: insets.bottom + spacingTokens.screenPadding }}>
          {news && (
            <Text
              role="alert"
              {...(isLow ? typographyStyles.footnoteRegular : typographyStyles.subheadlineRegular)}
              color="$textPrimary"
              textAlign="center"
              marginBottom={isLow ? 12 : 24}
            >
              {news}
            </Text>
          )}
          <Button fullWidth onPress={() => tell({ does: 'retry' })}>
            {t('send.confirm.error.tryAgain')}
          </Button>
        </Overlay>
      )}
    </View>
  )
}
