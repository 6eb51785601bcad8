import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { BankIcon, CardIcon, UserIcon } from '@/icons'
import { Button, Text } from '@/ui'
import { useLowWindow } from '@/ui/hooks'
import { colors, typographyStyles } from '@/ui/tokens'
import { benefitsOf, KYC_HERO_GLYPH_SIZE, KycBenefits, KycFlowLayout, KycHero } from '../frame'

const BENEFITS = { card: CardIcon, bank: BankIcon }

type KycIntroScreenProps = {
  onBack: () => void
  onStart: () => void
  starting?: boolean
  /** Offers the provider's own page beside the check in the app. Only the bank check has one. */
  onUseHosted?: () => void
  onLater?: () => void
  /** Whoever has a card has been checked for it. */
  hasCard?: boolean
}

/** What an identity check is good for, and what people agree to when they start it. */
export function KycIntroScreen({ onBack, onStart, starting = false, onUseHosted, onLater, hasCard = false }: KycIntroScreenProps) {
  const { t } = useTranslation()
  const isLow = useLowWindow()
  // It brings no card: that has a check of its own.
  const isBankCheck = onUseHosted !== undefined
  const legal = (
    <Text {...typographyStyles.caption2Regular} color="$textTertiary" textAlign="center">
      {t('kyc.intro.legal.before')}
      <Text {...typographyStyles.caption2Regular} color="$textTertiary" textDecorationLine="underline">
        {t('kyc.intro.legal.link')}
      </Text>
      {t('kyc.intro.legal.after')}
    </Text>
  )
  return (
    <KycFlowLayout
      onBack={onBack}
      footer={
        <View style={{ gap: 16 }}>
          {!isLow && legal}
          <Button fullWidth loading={starting} onPress={onStart}>
            {onUseHosted ? t('kyc.method.native') : t('kyc.intro.start')}
          </Button>
          {onUseHosted && (
            <Button fullWidth variant="secondary" onPress={onUseHosted}>
              {t('kyc.method.hosted')}
            </Button>
          )}
          {onLater && (
            <Button fullWidth variant="secondary" onPress={onLater}>
              {t('kyc.intro.later')}
            </Button>
          )}
        </View>
      }
    >
      <KycHero
        icon={<UserIcon size={KYC_HERO_GLYPH_SIZE} color={colors.text.primary} />}
        title={hasCard ? t('kyc.endorsement.intro.title') : t('kyc.intro.title')}
        subtitle={hasCard ? t('profile.kyc.dueDiligence.preset.other.body') : isBankCheck ? undefined : t('kyc.intro.subtitle')}
      />
      {/* In the footer it would leave no room for anything else. */}
      {isLow && <View style={{ marginTop: 12 }}>{legal}</View>}
      <KycBenefits rows={benefitsOf(BENEFITS, (id, part) => t(`kyc.intro.benefits.${id}.${part}`)).filter(({ id }) => !isBankCheck || id !== 'card')} />
    </KycFlowLayout>
  )
}
