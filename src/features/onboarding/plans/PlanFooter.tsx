/*
 * Shows the choice of billing cycle, the button to go on, and the small print beneath it. Whether
 * the plan has an entry in `planPricing` decides between the paid and the free wording, and
 * whether there are cards at all. The cycle is held by the parent and comes back through
 * `onCycleChange`.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, Text } from '@/ui'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { CycleCard } from './CycleCard'
import { planAccent, planPricing, type PlanId } from './plans'

/**
 * Also the keys by which the price on the button is looked up in `pricing`, so the names have to
 * match there.
 */
export type BillingCycle = 'monthly' | 'annual'

type PlanFooterProps = {
  planId: PlanId
  cycle: BillingCycle
  onCycleChange: (cycle: BillingCycle) => void
  onContinue: () => void
  loading: boolean
  disabled: boolean
}

export function PlanFooter({ planId, cycle, onCycleChange, onContinue, loading, disabled }: PlanFooterProps) {
  const { t } = useTranslation()
  // Empty for a plan without a price: no cards, and `cycle` is then not read for the button.
  const pricing = planPricing[planId]
  // Fills the annual card's badge and outlines the selected card. The badge's text is coloured to
  // suit it, with an exception for `elite`.
  const accent = planAccent[planId]
  return (
    <View style={{ paddingHorizontal: spacingTokens.screenPadding, paddingBottom: spacingTokens.footerBottomGap, gap: 12 }}>
      {pricing && (
        <View style={{ flexDirection: 'row', gap: 12, paddingTop: 12 }}>
          <CycleCard
            label={t('plans.billing.monthly')}
            price={pricing.monthly}
            selected={cycle === 'monthly'}
            accent={accent}
            onSelect={() => onCycleChange('monthly')}
          />
          <CycleCard
            label={t('plans.billing.annual')}
            price={pricing.annual}
            total={t('plans.billing.perYear', { total: pricing.annualTotal })}
            badge={t('plans.billing.monthsFree')}
            badgeTextColor={planId === 'elite' ? colors.surface.primary : colors.text.primary}
            selected={cycle === 'annual'}
            accent={accent}
            onSelect={() => onCycleChange('annual')}
          />
        </View>
      )}
      <Button fullWidth loading={loading} disabled={disabled} onPress={onContinue}>
        {pricing ? t('plans.cta.paid', { price: pricing[cycle] }) : t('plans.cta.free')}
      </Button>
      <Text {...typographyStyles.caption2Regular} color="$textTertiary" textAlign="center">
        {t(pricing ? 'plans.note.paid' : 'plans.note.free')}
        {'\n'}
        {t('plans.agreement')}{' '}
        <Text {...typographyStyles.caption2Regular} color="$textPrimary">
          {t('plans.userAgreement')}
        </Text>
        .
      </Text>
    </View>
  )
}
