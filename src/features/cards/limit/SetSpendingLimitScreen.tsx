/*
 * Lets a person type a new spending limit and hands it on in US cents. The typed text is kept raw,
 * formatted for the field and converted on each render, so the button and the submitted value rest
 * on the same number. The old limit serves as the placeholder until something is typed.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { amountSeparators, displayAmountToRaw, formatAmountDisplay, formatMoneyAmount, getCurrencySymbol } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { AmountInputField, Button, dismissKeyboard, PageHeading, Skeleton } from '@/ui'
import { useLowWindow } from '@/ui/hooks'
import { AppScreenShell } from '@/ui/layout'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import type { CardModel } from '../card-model'
import { useCardLimitDisplay } from './card-limit-display'

type SetSpendingLimitScreenProps = {
  card: CardModel
  onBack: () => void
  /**
   * Below 1 the button is disabled, so a limit of zero does not get here.
   */
  onSubmit: (limitInUsdCents: number) => void
}

export function SetSpendingLimitScreen({ card, onBack, onSubmit }: SetSpendingLimitScreenProps) {
  const { t } = useTranslation()
  // `spent` is undefined while unknown. A skeleton as high as the subtitle's line then holds its
  // place, so the heading does not jump.
  const { currency, spent, initialAmount, toUsdCents } = useCardLimitDisplay(card)
  // The field is written and read back with the same separators; with different ones a typed
  // amount could change its value.
  const marks = amountSeparators(useMainCurrencyCode())
  // The page does not scroll, so a smaller heading leaves the field more room.
  const isLow = useLowWindow()
  const [typed, setTyped] = useState('')
  // While nothing is typed, the old limit stands in the field's place, and stays.
  const cents = toUsdCents(typed || undefined)
  // Returns a press handler, so nothing is left during render. The keyboard goes before the screen
  // does.
  const leaveBy = (leave: () => void) => () => {
    dismissKeyboard()
    leave()
  }
  return (
    <AppScreenShell
      scrollable={false}
      onBack={leaveBy(onBack)}
      footer={
        <Button fullWidth disabled={cents < 1} onPress={leaveBy(() => onSubmit(cents))}>
          {t('cards.spendingLimit.setLimit')}
        </Button>
      }
    >
      <View style={{ flex: 1, paddingTop: 16, paddingHorizontal: spacingTokens.screenPadding }}>
        <PageHeading
          centred
          small={isLow}
          title={t('cards.spendingLimit.setTitle')}
          subtitle={spent && t('cards.spendingLimit.setSubtitle', { amount: formatMoneyAmount(spent, currency) })}
        >
          {spent === undefined && (
            <View style={{ height: typographyStyles.subheadlineRegular.lineHeight, alignItems: 'center', justifyContent: 'center' }}>
              <Skeleton width={160} />
            </View>
          )}
        </PageHeading>
        <View style={{ flex: 1, justifyContent: 'center' }}>
          <AmountInputField
            value={formatAmountDisplay(typed, marks)}
            onChangeText={(text) => setTyped(displayAmountToRaw(text, marks, 2, typed))}
            placeholder={formatAmountDisplay(initialAmount, marks) || '0'}
            currencySymbol={getCurrencySymbol(currency)}
            symbolPosition="before"
          />
        </View>
      </View>
    </AppScreenShell>
  )
}
