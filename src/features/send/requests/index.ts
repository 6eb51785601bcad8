export { buildCardSwapQuoteDto, buildCardWithdrawSwapDto, collateralOnHold, toAmountCents, WITHDRAW_USER_GAS_SOL, withdrawableCollateral } from './card-money'
export { signWithdrawSignables } from './sign-withdraw'
export { buildWithdrawQuoteDto, useWithdrawQuote, withdrawQuoteQueryOptions } from './withdraw-quote'
