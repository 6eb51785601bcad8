/*
 * Tells people that their country is not served and what they can still do, and offers two ways
 * on: to change the country or to continue without the check. It keeps no state and leaves both
 * choices to its caller. No back or later handler goes to the layout, so the page has no header
 * and the footer's buttons are its only ways on.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { PercentIcon, TrendBadgeIcon, WalletIcon, WorldGlobeIcon } from '@/icons'
import { BENEFIT_ICON_SIZE, BenefitRow, Button, Text } from '@/ui'
import { KYC_HERO_GLYPH_SIZE, KycBenefits, KycFlowLayout, KycHero } from '../../frame'

/**
 * Each key picks an icon and is also part of a translation key: 'hold' leads to
 * 'kyc.countryUnsupported.benefits.hold.title'. A new entry therefore needs a title and a subtitle
 * in the translations.
 */
const LEFT = { hold: WalletIcon, yield: PercentIcon, invest: TrendBadgeIcon } as const

type KycCountryUnsupportedScreenProps = { onContinueWithout: () => void; onChangeCountry: () => void }

/** What is left to people whom no issuer serves where they live. */
export function KycCountryUnsupportedScreen({ onContinueWithout, onChangeCountry }: KycCountryUnsupportedScreenProps) {
  const { t } = useTranslation()
  const footer = (
    <View style={{ gap: 16 }}>
      <Button fullWidth variant="secondary" onPress={onChangeCountry}>
        {t('kyc.countryUnsupported.changeCountry')}
      </Button>
      <Button fullWidth onPress={onContinueWithout}>
        {t('kyc.countryUnsupported.continueWithout')}
      </Button>
    </View>
  )
  // The subtitle is two texts in two colours, and the space at the end of the first keeps them
  // apart.
  return (
    <KycFlowLayout footer={footer}>
      <KycHero
        icon={<WorldGlobeIcon size={KYC_HERO_GLYPH_SIZE} />}
        title={t('kyc.countryUnsupported.title')}
        subtitle={
          <>
            {`${t('kyc.countryUnsupported.subtitle')} `}
            <Text color="$textPrimary">{t('kyc.countryUnsupported.subtitleServices')}</Text>
          </>
        }
      />
      <KycBenefits>
        {(Object.keys(LEFT) as (keyof typeof LEFT)[]).map((benefit) => {
          const Icon = LEFT[benefit]
          return (
            <BenefitRow
              key={benefit}
              icon={<Icon size={BENEFIT_ICON_SIZE} />}
              title={t(`kyc.countryUnsupported.benefits.${benefit}.title`)}
              subtitle={t(`kyc.countryUnsupported.benefits.${benefit}.subtitle`)}
            />
          )
        })}
      </KycBenefits>
    </KycFlowLayout>
  )
}
