/*
 * Draws the card that presents an account offer: flag, title and subtitle, then a row for each
 * benefit, and at the bottom a green strip if the account is activated. It holds no state. The
 * texts come from translation keys in the offer, while the optional props add the settlement
 * currency to the conversion benefit and the corridor names to the strip.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CheckIcon } from '@/icons'
import { CountryFlag, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { AccountCard, CardLine } from '../AccountCard'
import type { VirtualAccountOffer } from '../offers'
import { VirtualAccountBenefitRow } from './VirtualAccountBenefitRow'

type VirtualAccountPreviewCardProps = {
  offer: VirtualAccountOffer
  activated: boolean
  /** Named while there is another kind to open. */
  activatedCorridors?: readonly string[]
  settlementCurrency?: string
}

export function VirtualAccountPreviewCard({ offer, activated, activatedCorridors = [], settlementCurrency }: VirtualAccountPreviewCardProps) {
  const { t } = useTranslation()
  // Without a settlement currency this is falsy, and the conversion row has no subtitle to show.
  const converts = settlementCurrency && t('virtualAccount.chooseAccount.convertsTo', { currency: settlementCurrency })
  // ['SEPA', 'SEPA Instant'] becomes " (SEPA, SEPA Instant)". The leading space is needed because
  // this is glued to the translated text in the strip; an empty list adds nothing.
  const labels = activatedCorridors.length ? ` (${activatedCorridors.join(', ')})` : ''
  return (
    <AccountCard inset={24} gap={24}>
      <View style={{ gap: 12 }}>
        <CountryFlag isoCode={offer.countryCode} size={48} />
        <View style={{ gap: 4 }}>
          <Text {...typographyStyles.title3Emphasized} color="$textPrimary">
            {t(offer.titleKey)}
          </Text>
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
            {t(offer.subtitleKey)}
          </Text>
        </View>
      </View>
      <CardLine />
      {offer.benefits.map((benefit) => (
        <VirtualAccountBenefitRow key={benefit.icon} benefit={benefit} subtitle={benefit.icon === 'conversion' ? converts : undefined} />
      ))}
      {activated && (
        <View style={styles.strip}>
          <CheckIcon size={18} color={colors.accent.green} />
          <Text {...typographyStyles.subheadlineEmphasized} color="$accentGreen" numberOfLines={1} flexShrink={1}>
            {t('virtualAccount.chooseAccount.activated') + labels}
          </Text>
        </View>
      )}
    </AccountCard>
  )
}

/**
 * The negative margins undo the card's inset of 24, so that the strip reaches its sides and
 * bottom. They have to change along with that inset.
 */
const styles = StyleSheet.create({
  strip: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginHorizontal: -24,
    marginBottom: -24,
    paddingHorizontal: 16,
    backgroundColor: colors.accentTransparent.green,
  },
})
