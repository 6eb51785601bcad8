export { fxFeePercentSuffix, offRampFees, offRampFxSpread, onRampFxSpread, roundFee } from './fees'
export { amountRows, fiatReceiptRows, formatFees, formatFxFee, formatFxRate, formatReceiverGets, formatYouSend, isOnRamp } from './receipt-rows'
export { hasRecipientDetails, recipientCountry, recipientDetailRows } from './recipient'
export type { ReceiptRow } from './recipient'
