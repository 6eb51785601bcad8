import { getCachedCardCollateral, type SwapQuoteRequest } from '@/api'
import type { ConfirmUserPaysGas, ReadPasscode } from '@/features/payments'
import { formatAmountToDecimalString, money } from '@/money'
import { logWarning } from '@/platform/log'
import { MAX_AMOUNT_DECIMALS } from '../session'
import { watchCardTopUp } from './count-top-up'
import { exchangeOnce, type ExchangeStep } from './exchange-step'
import { transferOnChain } from './on-chain-transfer'
import { refreshCard } from './refresh'
import { taskOf, type TransferTask } from './task'

const USDC = { symbol: 'USDC', decimals: 6 }

/** A top-up with a currency that the card does not take. */
export function exchangedTopUpTask(depositAddress: string, request: SwapQuoteRequest, readPasscode: ReadPasscode, confirmUserPaysGas?: ConfirmUserPaysGas): TransferTask {
  const exchange: ExchangeStep = { request, readPasscode, confirmUserPaysGas, pendingCode: 'card_topup_swap_pending' }
  let countTopUp: ReturnType<typeof watchCardTopUp> | undefined

  return taskOf(readPasscode, async (run, own, passcode) => {
    countTopUp ??= watchCardTopUp()
    const { recipient, toAmountMin } = await exchangeOnce(run, exchange)
    const outcome = recipient === null ? await sendOn(toAmountMin) : noteDelivery(recipient)
    countTopUp = exchange.order = undefined
    return outcome

    /** The exchange has left the dollars in the wallet. */
    async function sendOn(dollars: string) {
      const amount = formatAmountToDecimalString(money(dollars).decimalPlaces(MAX_AMOUNT_DECIMALS))
      try {
        return await transferOnChain(run, own, { target: { solanaAddress: depositAddress }, token: USDC, amount, isCardTopUp: true }, passcode)
      } catch (error) {
        throw new Error('card_topup_incomplete', { cause: error })
      }
    }

    function noteDelivery(to: string) {
      if (to !== depositAddress && to !== getCachedCardCollateral()?.proxyAddress) logWarning('[transfer] swap delivered to an unexpected address')
      countTopUp?.(toAmountMin)
      refreshCard()
      return 'completed' as const
    }
  })
}
