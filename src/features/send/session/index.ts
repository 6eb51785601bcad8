export { parseAmount as parseAmountValue } from '@/money'
export {
  FIAT_AMOUNT_HINTS,
  formatSendAmountSecondaryLine,
  getAmountEntrySymbol,
  MAX_SEND_AMOUNT,
  resolveAmountInCurrencyUnits,
  resolveAmountToSend,
  resolveHintAmountInput,
  resolveSendConfirmAmountLabel,
  typedAmountText,
} from './amounts'
export {
  isBankSendFlow,
  isCardFundable,
  isCardFundableToken,
  MAX_AMOUNT_DECIMALS,
  MAX_MEMO_LENGTH,
  needsSendReview,
  resolveDefaultAmountEntryMode,
  resolveDefaultCurrencyId,
  resolveMaxFractionDigits,
  resolveSendCurrencies,
  resolveTransferToken,
  showsCryptoSendFields,
} from './currencies'
export type { AmountEntryMode, SendCurrencyContext, TransferToken } from './currencies'
export { useSendSessionStore } from './session-store'
export type { SendAmountDraft } from './session-store'
export { useOwnSend } from './use-own-send'
