import { getCachedCardCollateral, resolveRecipient, type SwapQuoteRequest } from '@/api'
import { carryOut, settleEarlier, type ConfirmUserPaysGas, type Order, type Payment, type ReadPasscode, type Run, type Submission } from '@/features/payments'
import { prepareOrder } from '@/features/swap'
import { formatAmountToDecimalString, money } from '@/money'
import { CodedError } from '@/platform/coded-error'
import { logWarning } from '@/platform/log'
import { MAX_AMOUNT_DECIMALS, type TransferToken } from '../session'
import { watchCardTopUp } from './count-top-up'
import { prepareOnChain } from './on-chain-transfer'
import { taskOf, type TransferTask } from './task'

const USDC = { symbol: 'USDC', decimals: 6 }

type Shown = Payment['shown']

const topUpOf = (token: string, amount: string, shown: Shown): Payment => ({ kind: 'topUp', token, amount, payee: ['card'], shown })

/** A top-up with what the card takes as it is. */
export const topUpTask = (depositAddress: string, token: TransferToken, amount: string, shown: Shown, readPasscode?: ReadPasscode): TransferTask =>
  taskOf(readPasscode, async (run, passcode) => {
    await settleEarlier(run, topUpOf(token.symbol, amount, shown))
    return (await carryOut(run, 0, () => prepareTopUp(run, depositAddress, token, amount, passcode))).status
  })

/** A top-up with a currency that the card does not take. */
export const exchangedTopUpTask = (
  depositAddress: string,
  swap: SwapQuoteRequest,
  shown: Shown,
  readPasscode: ReadPasscode,
  confirmUserPaysGas?: ConfirmUserPaysGas,
): TransferTask =>
  taskOf(readPasscode, async (run, passcode) => {
    await settleEarlier(run, topUpOf(swap.fromToken, swap.amount, shown))
    const { trace, status, toAmount } = await carryOut(run, 0, () => prepareExchange(run, depositAddress, swap, passcode, confirmUserPaysGas))
    if (status === 'pending') throw new CodedError('card_topup_swap_pending')
    const { recipient, toAmountMin } = trace
    if (recipient) {
      run.page.noteAdded?.(formatAmountToDecimalString(toAmount ?? toAmountMin, 2))
      return 'completed'
    }
    // The exchange has left the dollars in the wallet.
    const amount = formatAmountToDecimalString(money(toAmountMin).decimalPlaces(MAX_AMOUNT_DECIMALS))
    const transfer = await carryOut(run, 1, () => prepareTopUp(run, depositAddress, USDC, amount, passcode)).catch((cause) => {
      throw new CodedError('card_topup_incomplete', { cause })
    })
    if (transfer.status === 'completed') run.page.noteAdded?.(formatAmountToDecimalString(amount, 2))
    return transfer.status
  })

async function prepareTopUp(run: Run, depositAddress: string, token: TransferToken, amount: string, passcode: string): Promise<Submission> {
  const count = watchCardTopUp()
  const recipient = await run.step(() => resolveRecipient({ solanaAddress: depositAddress }))
  return { ...(await prepareOnChain(run, { token, amount }, recipient, passcode)), onCompleted: () => count(amount) }
}

async function prepareExchange(
  run: Run,
  depositAddress: string,
  swap: SwapQuoteRequest,
  passcode: string,
  confirmUserPaysGas?: ConfirmUserPaysGas,
): Promise<Submission<Order>> {
  const count = watchCardTopUp()
  const order = await prepareOrder(run, swap, async () => passcode, undefined, confirmUserPaysGas)
  const { recipient, toAmountMin } = order.trace
  if (recipient && recipient !== depositAddress && recipient !== getCachedCardCollateral()?.proxyAddress) logWarning('[transfer] swap delivers to an unexpected address')
  return { ...order, hasNext: !recipient, onCompleted: (toAmount) => void (recipient && count(toAmount ?? toAmountMin)) }
}
