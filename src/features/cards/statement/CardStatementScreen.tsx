/*
 * Lets a person choose a finished month and loads the card's statement for it. The range on offer
 * follows from the card's creation date and the moment the screen opened; the picker reports a
 * month count, which becomes a period when the button is pressed. The mutation loads the file
 * through the shared query client, so a later query with the same options finds it there. While it
 * runs, the button is disabled and the preparing sheet stands over the page.
 */
import { useMutation } from '@tanstack/react-query'
import { useState } from 'react'
import { View } from 'react-native'
import { queryClient } from '@/api/query-client'
import { useTranslation } from '@/i18n'
import { logWarning } from '@/platform/log'
import { Button, Text, toast } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { SettingsRow, SettingsSectionCard } from '@/ui/settings'
import { typographyStyles } from '@/ui/tokens'
import type { CardModel } from '../card-model'
import { titleCase } from '../title-case'
import { CardMiniIcon } from './CardMiniIcon'
import { MonthPicker } from './MonthPicker'
import { firstDayOf, isOnOffer, monthsOnOffer } from './months-on-offer'
import { PreparingSheet } from './PreparingSheet'
import { statementQueryOptions } from './statement-file'
import { monthPeriod, type StatementPeriod } from './statement-period'

type CardStatementScreenProps = {
  card: Pick<CardModel, 'createdAt' | 'tier' | 'last4'>
  onBack: () => void
  /** The statement of this period is on the device. */
  onGenerated: (period: StatementPeriod) => void
}

export function CardStatementScreen({ card, onBack, onGenerated }: CardStatementScreenProps) {
  const { t } = useTranslation()
  // Held in state so that the offer stays the same across renders, even if a month ends while the
  // page is open.
  const [openedAt] = useState(() => new Date())
  const offer = monthsOnOffer(openedAt, card.createdAt)
  // The latest finished month is chosen beforehand. With nothing on offer the choice starts
  // undefined and the button stays disabled: opened in March 2025, last is 2025 * 12 + 1 = 24301,
  // while a card created that March has first = 24302.
  const [selected, setSelected] = useState(isOnOffer(offer, offer.last) ? offer.last : undefined)
  // The options never let a loaded month go stale, so asking for it again resolves from the cache
  // without a download. This onError belongs to the mutation itself and logs even after the page
  // has gone.
  const { mutate: generate, isPending } = useMutation({
    mutationFn: (period: StatementPeriod) => queryClient.fetchQuery(statementQueryOptions(period)),
    onError: (error) => logWarning('card statement unavailable', error),
  })

  const generateSelected = () => {
    if (selected === undefined) return
    // Fixed at the press, so onGenerated receives the period that was loaded.
    const period = monthPeriod(firstDayOf(selected))
    // Neither is heard once the page has gone.
    generate(period, {
      onSuccess: () => onGenerated(period),
      onError: () => void toast.show(t('cards.statement.loadFailed'), { tone: 'error', restart: true }),
    })
  }

  return (
    <>
      <AppScreenShell
        title={t('cards.statement.title')}
        onBack={onBack}
        footer={
          <Button fullWidth disabled={isPending || selected === undefined} onPress={generateSelected}>
            {t('cards.statement.generate')}
          </Button>
        }
      >
        <View style={{ paddingHorizontal: 16, gap: 24 }}>
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
            {t('cards.statement.subtitle')}
          </Text>
          <SettingsSectionCard>
            <SettingsRow icon={<CardMiniIcon />} title={titleCase(card.tier)} subtitle={`••${card.last4}`} trailing="none" />
          </SettingsSectionCard>
          <MonthPicker offer={offer} selected={selected} onSelect={setSelected} />
        </View>
      </AppScreenShell>
      <PreparingSheet open={isPending} />
    </>
  )
}
