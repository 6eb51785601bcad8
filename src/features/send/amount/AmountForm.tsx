/*
 * Lets a person type the amount to send, and hands the finished draft to `onContinue`.
 * `useTypedAmount` holds the currency, the amount and the entry mode; the price is derived from
 * these and the recipient, and decides with the amount's own validity whether one may go on. The
 * footer follows the amount, with hints while nothing is typed and the button once it is positive.
 * `AmountFormPlaceholder` fills the place until the holdings are known, and offers another try
 * where they could not be read.
 */
import { View } from 'react-native'
import { isUnread, readFailedAgain, usePortfolio, type TokenOption } from '@/api'
import type { SendFlow, SendRecipient } from '@/features/recipients'
import { useTranslation } from '@/i18n'
import { isPositive } from '@/money'
import { useDisplayCurrency, useMainCurrencyCode } from '@/money/main-currency'
import { Button, dismissKeyboard, MissingPart, Skeleton, TouchShield } from '@/ui'
import { SendCurrencyPicker } from '../currency-picker'
import { isBankSendFlow, resolveDefaultCurrencyId, showsCryptoSendFields, type SendAmountDraft } from '../session'
import { AmountAction, AmountFormLayout } from './AmountFormLayout'
import { useCurrencyPickerTexts } from './currency-picker-texts'
import { PricedAmount } from './PricedAmount'
import { SendAmountHints } from './SendAmountHints'
import { SendBankPurposeField } from './SendBankPurposeField'
import { SendCryptoMemoField } from './SendCryptoMemoField'
import { useBankPrice } from './use-bank-price'
import { useCardPrice } from './use-card-price'
import { useScannableText } from './use-scannable-text'
import { useTypedAmount } from './use-typed-amount'
import { isSendAmountValid } from './valid-amount'

export type AmountFormProps = {
  recipient: SendRecipient
  flow: SendFlow
  /** At least one. */
  currencies: TokenOption[]
  /**
   * Called only by the button, which is disabled while the amount is not valid, the price blocks
   * it or `isHeld` is set.
   */
  onContinue: (draft: SendAmountDraft) => void
  /**
   * Reachable only for a recipient of kind `cryptoWallet`; for the others the memo field gets no
   * scan action.
   */
  onMemoScanPress: () => void
  /** Takes the memo's place with each `scan`. */
  scannedMemo?: string
  scan?: string
  /** Something that must be known first is not known yet. */
  isHeld?: boolean
}

export function AmountForm({ recipient, flow, currencies, onContinue, onMemoScanPress, scannedMemo, scan, isHeld = false }: AmountFormProps) {
  const { t } = useTranslation()
  const display = useDisplayCurrency()
  const main = useMainCurrencyCode()
  const texts = useCurrencyPickerTexts()
  // The default currency is passed as a function, so it is worked out only when the hook asks for
  // it.
  const { currency, amount, entryMode, setAmount, setCurrency } = useTypedAmount(currencies, () =>
    resolveDefaultCurrencyId({ flow, recipientKind: recipient.kind }, main),
  )
  // One text serves as crypto memo and as bank purpose. The flow decides which field shows it, and
  // under which name `goOn` hands it on.
  const [message, setMessage] = useScannableText(scannedMemo, scan)

  const wanted = { recipient, currency, amount, entryMode }
  // Hooks must run in the same order at each render, so both prices are asked for and one is
  // picked afterwards. Calling just the one that is needed would break once the recipient's kind
  // changed.
  const [bankPrice, cardPrice] = [useBankPrice(wanted), useCardPrice(wanted)]
  // Only a `bankAccount` takes the bank price. Every other kind, a crypto wallet included, takes
  // the card price.
  const price = recipient.kind === 'bankAccount' ? bankPrice : cardPrice
  // Narrower than "something is typed": with `0` the hints are gone, as the text is not empty, but
  // neither the button nor a problem shows yet.
  const hasAmount = isPositive(amount)
  const problem = hasAmount ? price.problem : undefined
  const isValid = isSendAmountValid(amount, currency, entryMode, display)

  const goOn = () => {
    dismissKeyboard()
    // Spaces alone count as no text and leave the draft without memo or purpose.
    const text = message.trim() || undefined
    onContinue({
      amount,
      currencyId: currency.id,
      entryMode,
      memo: showsCryptoSendFields(flow) ? text : undefined,
      purpose: isBankSendFlow(flow) ? text : undefined,
      swap: price.swap,
    })
  }

  return (
    <AmountFormLayout
      fields={
        <>
          {showsCryptoSendFields(flow) && (
            <SendCryptoMemoField
              value={message}
              onChangeText={setMessage}
              name={recipient.kind === 'friend' && recipient.title !== recipient.tag ? recipient.title : undefined}
              onScanPress={recipient.kind === 'cryptoWallet' ? onMemoScanPress : undefined}
            />
          )}
          {isBankSendFlow(flow) && <SendBankPurposeField value={message} onChangeText={setMessage} />}
        </>
      }
      problem={problem}
      footer={
        <AmountAction>
          {!amount && <SendAmountHints {...{ currency, entryMode }} onAmountChange={setAmount} />}
          {hasAmount && (
            <Button fullWidth disabled={!isValid || price.isBlocked || isHeld} onPress={goOn}>
              {t('send.amount.continue')}
            </Button>
          )}
          {/* "Continue" comes up beneath the finger that has taken a quick amount. */}
          <TouchShield since={hasAmount ? 'continue' : 'hints'} />
        </AmountAction>
      }
    >
      <SendCurrencyPicker {...texts} currencies={currencies} value={currency.id} onValueChange={setCurrency} error={hasAmount && (!isValid || price.isRefused)} />
      <PricedAmount {...{ amount, currency, flow, entryMode, price, problem }} onAmountChange={setAmount} />
    </AmountFormLayout>
  )
}

/** Until it is known what the person holds. `isCardUnread`: nor is it known what their card holds, for that could not be read. */
export function AmountFormPlaceholder({ isCardUnread = false }: { isCardUnread?: boolean }) {
  const { t } = useTranslation()
  // The portfolio is watched here, while the card's state comes from the parent. Either one unread
  // brings up the message, which is positioned absolutely below the skeleton, so nothing moves
  // when it appears.
  const isWalletUnread = isUnread(usePortfolio())
  return (
    <View style={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24 }}>
      <Skeleton width={120} height={38} radius={19} />
      <View style={{ alignSelf: 'stretch', alignItems: 'center' }}>
        <Skeleton width={96} height={48} radius={16} />
        {(isCardUnread || isWalletUnread) && (
          <View style={{ position: 'absolute', top: '100%', left: 16, right: 16, marginTop: 24 }}>
            <MissingPart text={t('portfolio.missing.wallet')} onTryAgain={() => void readFailedAgain()} />
          </View>
        )}
      </View>
    </View>
  )
}
