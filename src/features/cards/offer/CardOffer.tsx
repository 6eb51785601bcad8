/*
 * Draws the page that offers a card. The caller works out the state and passes it in as `offer`,
 * which picks the heading and the button. `benefits` is a separate choice and does not follow
 * `offer` by itself. In "limit" the button is disabled; in the other states it leads to
 * `onContinue`, and shows as loading while the state is unknown.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, PageHeading, Text } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { typographyStyles } from '@/ui/tokens'
import { CardPerspective } from '../face/CardStage'
import { CARD_PREVIEW } from '../issuing/card-preview'
import { CardBenefits } from '../issuing/CardBenefits'
import { CARD_STAGE_INSET } from '../issuing/use-card-landing'
import type { CardOfferState } from './use-card-offer'

type CardOfferProps = {
  offer: CardOfferState
  benefits: 'spend' | 'verify'
  onBack: () => void
  onContinue: () => void
}

export function CardOffer({ offer, benefits, onBack, onContinue }: CardOfferProps) {
  const { t } = useTranslation()
  // Each state needs an entry, since the heading takes its props from `texts[offer]`. The blanks
  // under `unknown` promise nothing too early.
  const texts = {
    unknown: { title: ' ', subtitle: ' ' },
    limit: { title: t('cards.offer.title'), subtitle: t('cards.offer.limitSubtitle') },
    verify: { title: t('cards.offer.verifyTitle'), subtitle: t('cards.offer.verifySubtitle') },
    free: { title: t('cards.offer.title'), subtitle: <CardsLeft /> },
  }
  return (
    <AppScreenShell
      glow
      onBack={onBack}
      footer={
        offer === 'limit' ? (
          <Button fullWidth variant="secondary" disabled>
            {t('cards.offer.buyCard')}
          </Button>
        ) : (
          <Button fullWidth loading={offer === 'unknown'} onPress={onContinue}>
            {t(offer === 'verify' ? 'cards.offer.verifyCta' : 'cards.offer.openCard')}
          </Button>
        )
      }
    >
      <View style={{ marginTop: 40, paddingHorizontal: 16 }}>
        <PageHeading centred {...texts[offer]} />
      </View>
      <View style={{ marginTop: 40, paddingHorizontal: CARD_STAGE_INSET }}>
        <CardPerspective card={CARD_PREVIEW} />
      </View>
      <View style={{ marginTop: 48 }}>
        <CardBenefits variant={benefits} />
      </View>
    </AppScreenShell>
  )
}

/**
 * A fragment with bare strings, which React Native draws only inside a Text, so the parent has to
 * supply one. JSX drops the line breaks between them: spaces around the highlight must come from
 * the translations.
 */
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
