import { useMainCurrencyCode } from '@/money/main-currency'
import { useCardPrice, useTypedAmount } from '../amount'
import { resolveDefaultCurrencyId } from '../session'
import { FundsForm, type FundsProps } from './FundsForm'

export function AddFunds({ recipient, currencies, run, transfer }: FundsProps) {
  const main = useMainCurrencyCode()
  const typed = useTypedAmount(currencies, () => resolveDefaultCurrencyId({ flow: 'card' }, main))
  const price = useCardPrice({ ...typed, recipient, amount: run.sent ? '' : typed.amount })
  return <FundsForm flow="card" {...{ currencies, typed, price, run, transfer }} />
}
