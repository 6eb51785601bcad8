/*
 * Tells people that their country is not served, lists what they can still use, and offers two
 * ways on. The screen keeps no state: both buttons hand over to the caller, and the texts come
 * from the translations.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { PercentIcon, TrendBadgeIcon, WalletIcon, WorldGlobeIcon } from '@/icons'
import { Button, Text } from '@/ui'
import { benefitsOf, KYC_HERO_GLYPH_SIZE, KycBenefits, KycFlowLayout, KycHero } from '../frame'

/**
 * These keys are more than names for the icons. The callback given to benefitsOf builds text keys
 * from an id and a part, as in 'kyc.countryUnsupported.benefits.hold' followed by the part, so
 * renaming one here means renaming its translations.
 */
const LEFT = { hold: WalletIcon, yield: PercentIcon, invest: TrendBadgeIcon }

type KycCountryUnsupportedScreenProps = { onContinueWithout: () => void; onChangeCountry: () => void }

/** What is left to people whom no issuer serves where they live. */
export function KycCountryUnsupportedScreen({ onContinueWithout, onChangeCountry }: KycCountryUnsupportedScreenProps) {
  const { t } = useTranslation()
  // Changing the country is the secondary choice and going on without is the main one. The layout
  // gets no back handler from here.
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
      <KycBenefits rows={benefitsOf(LEFT, (id, part) => t(`kyc.countryUnsupported.benefits.${id}.${part}`))} />
    </KycFlowLayout>
  )
}
