import { View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useTranslation } from '@/i18n'
import { Button, PageHeading } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import type { CardModel } from '../card-model'
import { CardFlipFaces } from '../face/CardFlipFaces'
import { CARD_PERSPECTIVE_ASPECT_RATIO } from '../face/CardStage'
import { openWalletLink, WALLET_APP_URL } from '../phone-wallet/phone-wallet'
import { CardBenefits } from './CardBenefits'
import { CARD_STAGE_INSET, useCardLanding } from './use-card-landing'

type CardArrivalProps = {
  card: CardModel
  isReady: boolean
  /** Absent: nobody can leave. */
  onClose?: () => void
}

/** A card spins while it is made, then lands and is told about. */
export function CardArrival({ card, isReady, onClose }: CardArrivalProps) {
  const { t } = useTranslation()
  const { spin, benefits, hasLanded, halfWidth, faceHeight, cardStyle, contentStyle, onBodyLayout, onStageLayout } = useCardLanding(isReady)
  return (
    <AppScreenShell
      glow
      onClose={onClose}
      footer={
        // Before it shows, nobody knows what a press there would do.
        <Animated.View aria-hidden={!hasLanded} style={contentStyle}>
          <Button fullWidth disabled={!hasLanded} forceState="default" onPress={() => openWalletLink(WALLET_APP_URL)}>
            {t('cards.issuing.addToGoogleWallet')}
          </Button>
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
        {/* On a low window they would push the middle of the page, where the card spins, out of sight. */}
        {hasLanded && (
          <View style={{ marginTop: 48 }}>
            <CardBenefits progress={benefits} />
          </View>
        )}
      </View>
    </AppScreenShell>
  )
}
