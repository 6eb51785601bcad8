import { useState } from 'react'
import { View } from 'react-native'
import { useIsWithdrawalOpen } from '@/features/payments'
import { useTranslation } from '@/i18n'
import { CardIcon } from '@/icons'
import { formatMoneyAmount, isPositive } from '@/money'
import { useDisplayCurrency } from '@/money/main-currency'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { useCurrencyPickerTexts, useTypedAmount } from '../amount'
import { SendCurrencyPicker } from '../currency-picker'
import { typedAmountText } from '../session'
import { FundsForm, type FundsProps } from './FundsForm'
import { useReceiveOptions } from './receive-options'
import { useWithdrawalPrice } from './use-withdrawal-price'

/** What is taken off the card comes as dollars, and can become another currency in the wallet. */
export function RemoveFunds({ recipient, currencies, run, transfer }: FundsProps) {
  const { t } = useTranslation()
  const display = useDisplayCurrency()
  const { code, usdToDisplay } = display
  const texts = useCurrencyPickerTexts()
  const typed = useTypedAmount(currencies, () => 'usdc')
  const options = useReceiveOptions()
  const [chosen, setChosen] = useState(options[0]?.id)
  const received = options.find(({ id }) => id === chosen)
  const price = useWithdrawalPrice({ ...typed, amount: run.sent ? '' : typed.amount }, received)
  const isBegun = useIsWithdrawalOpen(typedAmountText('cardWithdraw', { ...typed, currencyId: typed.currency.id }, { flow: 'cardWithdraw' }, display))
  return (
    <FundsForm
      flow="cardWithdraw"
      {...{ currencies, typed, price, run, transfer, isBegun }}
      source={{ locked: true, icon: <CardIcon size={20} />, balanceLabel: formatMoneyAmount(usdToDisplay(recipient.collateralBalance), code) }}
      note={isPositive(recipient.collateralOnHold) ? t('send.card.withdrawOnHold') : undefined}
    >
      {received && (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
            {t('send.card.receiveTo')}
          </Text>
          <SendCurrencyPicker
            {...texts}
            inline
            title={t('send.card.receiveAs')}
            currencies={options}
            value={received.id}
            onValueChange={(id) => run.change(() => setChosen(id))}
            locked={run.isLocked}
            balanceLabel={t('send.card.receiveBalance', { currency: received.symbol })}
          />
        </View>
      )}
    </FundsForm>
  )
}
