import { View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useTranslation } from '@/i18n'
import { useBackRules } from '@/navigation'
import { Button, PageHeading } from '@/ui'
import { AppScreenShell, FadingFooter } from '@/ui/layout'
import { CardFlipFaces } from '../face/CardFlipFaces'
import { CARD_PERSPECTIVE_ASPECT_RATIO } from '../face/CardStage'
import { openWalletLink, WALLET_APP_URL } from '../phone-wallet/phone-wallet'
import { CardBenefits } from './CardBenefits'
import { CARD_STAGE_INSET, useCardLanding } from './use-card-landing'
import { useCardIssuing } from './use-card-issuing'
import { useIssueFailure } from './use-issue-failure'

type CardIssuingScreenProps = {
  /** With the new card, if there is one by then. */
  onDone: (cardId?: string) => void
  onKycRequired: (kind: 'kyc' | 'agreements') => void
}

export function CardIssuingScreen({ onDone, onKycRequired }: CardIssuingScreenProps) {
  const { t } = useTranslation()
  const { phase, card, cardId, error, backBlocked } = useCardIssuing()
  const { spin, settle, hasLanded, halfWidth, faceHeight, cardStyle, contentStyle, onBodyLayout, onStageLayout } = useCardLanding(phase === 'ready')
  useIssueFailure(error, (kind) => (kind === 'kyc' || kind === 'agreements' ? onKycRequired(kind) : onDone()))
  useBackRules(() => {
    if (cardId && !backBlocked) onDone(cardId)
    return backBlocked || cardId !== undefined
  }, false)

  return (
      <AppScreenShell
        glow
        onClose={backBlocked ? undefined : () => onDone(cardId)}
        footer={
          // Before it shows, nobody knows what a press there would do.
          <Animated.View aria-hidden={!hasLanded} style={contentStyle}>
            <FadingFooter>
              <Button fullWidth disabled={!hasLanded} forceState="default" onPress={() => openWalletLink(WALLET_APP_URL)}>
                {t('cards.issuing.addToGoogleWallet')}
              </Button>
            </FadingFooter>
          </Animated.View>
        }
      >
        <View onLayout={onBodyLayout} style={{ flexGrow: 1 }}>
          <Animated.View aria-hidden={!hasLanded} style={[{ marginTop: 40, paddingHorizontal: 16 }, contentStyle]}>
            <PageHeading centred title={t('cards.issuing.title')} subtitle={t('cards.issuing.subtitle')} />
          </Animated.View>
          {/* On its way the card passes over the texts. */}
          <View onLayout={onStageLayout} style={{ zIndex: 1, marginTop: 40, paddingHorizontal: CARD_STAGE_INSET }}>
            <View style={{ width: '100%', aspectRatio: CARD_PERSPECTIVE_ASPECT_RATIO }}>
              <Animated.View style={[{ position: 'absolute', bottom: 0, left: 0, right: 0, transformOrigin: '50% 100%' }, cardStyle]}>
                <CardFlipFaces edge {...{ card, rotation: spin, halfWidth, faceHeight }} />
              </Animated.View>
            </View>
          </View>
          <View aria-hidden={!hasLanded} style={{ marginTop: 48 }}>
            <CardBenefits progress={settle} />
          </View>
        </View>
      </AppScreenShell>
  )
}
