/*
 * Takes an amount, shows what it means in the other unit, and turns into the thanks once "Pay" is
 * pressed. The raw text, the unit and the paid flag are the state; an `AmountEntry`, made anew at
 * each render from the holding and unit, supplies the symbols, labels and conversions. While the
 * amount is not positive the footer offers quick amounts, and after that the pay button. Callers
 * add a header, a note and what to do with the total.
 */
import { useState, type ReactNode } from 'react'
import { Pressable, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { SwapIcon } from '@/icons'
import { amountSeparators, clampAmountDecimals, displayAmountToRaw, formatAmountDisplay, isPositive, type MoneyInput } from '@/money'
import { useDisplayCurrency, useMainCurrencyCode } from '@/money/main-currency'
import { touchArea } from '@/platform/touch-area'
import { AmountInputField, Button, dismissKeyboard, TouchShield } from '@/ui'
import { ScreenFooter } from '@/ui/layout'
import { buttonSizeTokens, colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import type { DepositHolding } from '../../assets/deposit-holding'
import { moneyEntry, tokenEntry, type TokenUnit } from './amount-entry'
import { DepositAmountHints } from './DepositAmountHints'
import { DepositApplePaySuccessView } from './DepositApplePaySuccessView'

type DepositAmountScreenProps = {
  holding: DepositHolding
  header: ReactNode
  /** Below an amount of money. */
  note?: string
  payIcon?: ReactNode
  /** Gets what a card counts. Money does not move. */
  onPay?: (amount: MoneyInput) => void
  /**
   * Called by the button of the thanks, so later than `onPay`, which runs when "Pay" is pressed.
   */
  onSuccess: () => void
}

/** How much of a currency or token comes in, and the thanks for it. */
export function DepositAmountScreen({ holding, header, note, payIcon, onPay, onSuccess }: DepositAmountScreenProps) {
  const { t } = useTranslation()
  const { top, left, right } = useSafeAreaInsets()
  const display = useDisplayCurrency()
  const marks = amountSeparators(useMainCurrencyCode())
  // Raw digits without the marks of the display currency, so the conversions can read it. Empty
  // means that nothing is typed.
  const [amount, setAmount] = useState('')
  // Switching changes the unit and leaves the digits alone: '0.5' typed as SOL is then read as 0.5
  // of the display currency.
  const [unit, setUnit] = useState<TokenUnit>('crypto')
  const [isPaid, setPaid] = useState(false)

  const isToken = holding.holdingFormat === 'crypto'
  const entry = isToken ? tokenEntry(holding, unit, display) : moneyEntry(holding.primaryCurrency)
  // Stands below the hooks, which must run at each render. Amount and unit stay in state, so the
  // label still tells what was typed. A token, or a currency without a country, gets the flag of
  // 'US'.
  if (isPaid) {
    return (
      <DepositApplePaySuccessView
        amountLabel={entry.paidLabel(amount)}
        currencySymbol={holding.symbol}
        countryCode={(!isToken && holding.countryCode) || 'US'}
        onOkay={onSuccess}
      />
    )
  }

  // Its length also limits the field after a switch. '0.12345678' has too many decimals for money,
  // so `maxLength` becomes the present length: characters can be deleted, but none added until the
  // amount fits.
  const shown = formatAmountDisplay(amount, marks)
  const isTyped = isPositive(amount)
  // Reached only with a positive amount, as the button is not there otherwise. `onPay` gets the
  // total in the currency that a card counts in, which for a token is dollars in either unit.
  const pay = () => {
    dismissKeyboard()
    onPay?.(entry.toTotal(amount))
    setPaid(true)
  }
  return (
    <View style={{ flex: 1, backgroundColor: colors.surface.primary, paddingTop: top, paddingLeft: left, paddingRight: right }}>
      {header}
      <View style={{ flex: 1, justifyContent: 'center', paddingHorizontal: spacingTokens.screenPadding }}>
        <AmountInputField
          value={shown}
          onChangeText={(text) => setAmount(displayAmountToRaw(text, marks, entry.decimals, amount))}
          // The other unit may have fewer decimals than stand there already.
          maxLength={clampAmountDecimals(amount, entry.decimals) === amount ? undefined : shown.length}
          currencySymbol={entry.symbol}
          subtext={entry.inOtherUnit?.(amount) ?? note}
          secondarySubtext={isToken ? t('deposit.cryptoAmount.networkFees') : undefined}
          amountTrailing={isToken && <UnitSwitch onPress={() => setUnit(unit === 'crypto' ? 'fiat' : 'crypto')} />}
        />
      </View>
      <ScreenFooter>
        <View style={{ height: buttonSizeTokens.small.height, justifyContent: 'center' }}>
          {isTyped ? (
            <Button fullWidth size="small" icon={payIcon} onPress={pay}>
              {t('deposit.cardAmount.pay')}
            </Button>
          ) : (
            <DepositAmountHints entry={entry} onAmountChange={setAmount} />
          )}
          {/* "Pay" comes up beneath the finger that has taken a quick amount. */}
          <TouchShield since={isTyped ? 'pay' : 'hints'} />
        </View>
      </ScreenFooter>
    </View>
  )
}

/**
 * Made once, outside the component, as it does not depend on props.
 */
const SWITCH_TOUCH = touchArea(8)

/**
 * Shown for tokens only, since money has no other unit. The icon has no text, so the label is what
 * a screen reader can say.
 */
function UnitSwitch({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  return (
    // Beside the middle of the figures.
    <View style={{ height: typographyStyles.xxlTitleEmphasized.lineHeight, justifyContent: 'center' }}>
      <Pressable {...SWITCH_TOUCH} role="button" aria-label={t('deposit.cryptoAmount.swapAccessibility')} onPress={onPress}>
        <SwapIcon size={20} color={colors.text.tertiary} />
      </Pressable>
    </View>
  )
}
