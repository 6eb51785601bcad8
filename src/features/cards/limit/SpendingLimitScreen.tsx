/*
 * Shows a card's monthly limit in one of two forms. With a limit there is a ring of what has been
 * spent, the amount and a button to change it; without one there is a switch and a warning that
 * the step cannot be undone. Both lead to the same callback, and nothing is saved here.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { LimitIcon, WarningIcon } from '@/icons'
import { formatMoneyAmount, isPositive } from '@/money'
import { Button, EmptyState, Text } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { IconTile, SettingsRow, SettingsSectionCard } from '@/ui/settings'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import type { CardModel } from '../card-model'
import { useCardLimitDisplay } from './card-limit-display'
import { SpendingLimitRing } from './SpendingLimitRing'

/**
 * `onChangeLimit` serves the first limit as well as later changes.
 */
type SpendingLimitScreenProps = { card: CardModel; onBack: () => void; onChangeLimit: () => void }

export function SpendingLimitScreen({ card, onBack, onChangeLimit }: SpendingLimitScreenProps) {
  const { t } = useTranslation()
  // Limit and spending are formatted in the one currency that comes with them, so the two amounts
  // can be compared. `spent` may still be unknown; it is passed on as it is, and the ring shows a
  // skeleton instead.
  const { limit, spent, currency } = useCardLimitDisplay(card)
  // Shared by both forms, which differ in what stands at the row's end.
  const row = {
    icon: <IconTile Icon={LimitIcon} backgroundColor={colors.accent.blue} />,
    title: t('cards.spendingLimit.monthlyLimit'),
    subtitle: t('cards.spendingLimit.monthlyLimitSubtitle'),
    subtitleLines: 2,
  }
  // A limit of zero counts as none, which also keeps SpendingLimitRing from dividing by it. The
  // switch is fixed at off: turning it on only calls `onChangeLimit`, and once the card has a
  // limit the other form takes its place. That form has no switch, so a limit can be changed here
  // but not turned off.
  return (
    <AppScreenShell title={t('cards.spendingLimit.title')} onBack={onBack}>
      <View style={{ gap: 24, paddingHorizontal: spacingTokens.screenPadding }}>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
          {t('cards.spendingLimit.subtitle', { lastFour: card.last4 })}
        </Text>
        {isPositive(limit) ? (
          <SettingsSectionCard>
            <SettingsRow {...row} trailing="none" />
            <View style={{ height: 1, backgroundColor: colors.border10 }} />
            <View style={{ gap: 24, padding: 12, paddingTop: 24 }}>
              <SpendingLimitRing {...{ spent, limit, currency }} />
              <Text {...typographyStyles.subheadlineMedium} color="$textPrimary" textAlign="center">
                {t('cards.spendingLimit.monthlyLimitValue', { amount: formatMoneyAmount(limit, currency) })}
              </Text>
              <Button fullWidth variant="secondary" onPress={onChangeLimit}>
                {t('cards.spendingLimit.changeLimit')}
              </Button>
            </View>
          </SettingsSectionCard>
        ) : (
          <>
            <SettingsSectionCard>
              <SettingsRow {...row} trailing="switch" switchValue={false} onSwitchChange={onChangeLimit} />
            </SettingsSectionCard>
            <EmptyState
              icon={<WarningIcon size={40} color={colors.accent.yellow} />}
              title={t('cards.spendingLimit.irreversibleTitle')}
              description={t('cards.spendingLimit.irreversibleNote')}
            />
          </>
        )}
      </View>
    </AppScreenShell>
  )
}
