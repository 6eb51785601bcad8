import { View } from 'react-native'
import { useCardsQuery } from '@/api'
import { useTranslation } from '@/i18n'
import { Button, PageHeading, Text } from '@/ui'
import { AppScreenShell, FadingFooter } from '@/ui/layout'
import { typographyStyles } from '@/ui/tokens'
import { CardPerspective } from '../face/CardStage'
import { CARD_PREVIEW } from '../issuing/card-preview'
import { CardBenefits } from '../issuing/CardBenefits'
import { CARD_STAGE_INSET } from '../issuing/use-card-landing'
import { useCards } from '../use-cards'

export const FREE_PLAN_CARD_LIMIT = 1

type CardOfferScreenProps = {
  onBack: () => void
  onContinue: () => void
  /** The person has yet to pass the issuer's check; undefined while nobody knows. */
  verifyFirst: boolean | undefined
}

export function CardOfferScreen({ onBack, onContinue, verifyFirst }: CardOfferScreenProps) {
  const { t } = useTranslation()
  const isAtLimit = useCards().length >= FREE_PLAN_CARD_LIMIT
  // A card that is not known yet would make this one the second.
  const areCardsKnown = useCardsQuery().data !== undefined
  const isKnown = isAtLimit || (areCardsKnown && verifyFirst !== undefined)
  const asksToVerify = verifyFirst && !isAtLimit
  return (
    <AppScreenShell
      glow
      onBack={onBack}
      footer={
        <FadingFooter>
          {isAtLimit ? (
            <Button fullWidth variant="secondary" disabled>
              {t('cards.offer.buyCard')}
            </Button>
          ) : (
            <Button fullWidth loading={!isKnown} onPress={onContinue}>
              {t(verifyFirst ? 'cards.offer.verifyCta' : 'cards.offer.openCard')}
            </Button>
          )}
        </FadingFooter>
      }
    >
      <View style={{ marginTop: 40, paddingHorizontal: 16 }}>
        <PageHeading
          centred
          title={isKnown ? t(asksToVerify ? 'cards.offer.verifyTitle' : 'cards.offer.title') : ' '}
          subtitle={!isKnown ? ' ' : isAtLimit ? t('cards.offer.limitSubtitle') : verifyFirst ? t('cards.offer.verifySubtitle') : <CardsLeft />}
        />
      </View>
      <View style={{ marginTop: 40, paddingHorizontal: CARD_STAGE_INSET }}>
        <CardPerspective card={CARD_PREVIEW} />
      </View>
      <View style={{ marginTop: 48 }}>
        <CardBenefits variant={verifyFirst ? 'verify' : 'spend'} />
      </View>
    </AppScreenShell>
  )
}

function CardsLeft() {
  const { t } = useTranslation()
  return (
    <>
      {t('cards.offer.subtitlePrefix')}
      <Text {...typographyStyles.subheadlineRegular} color="$textPrimary">
        {t('cards.offer.subtitleHighlight')}
      </Text>
      {t('cards.offer.subtitleSuffix')}
    </>
  )
}
