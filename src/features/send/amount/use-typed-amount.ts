import { useState } from 'react'
import type { TokenOption } from '@/api'
import { resolveDefaultAmountEntryMode } from '../session'

/** An amount belongs to the currency for which it was typed: another one, or one that is gone, begins with none. */
export function useTypedAmount(currencies: readonly TokenOption[], firstId: () => string) {
  const [typed, setTyped] = useState(() => ({ id: firstId(), amount: '' }))
  const currency = currencies.find(({ id }) => id === typed.id) ?? currencies[0]!
  return {
    currency,
    amount: currency.id === typed.id ? typed.amount : '',
    entryMode: resolveDefaultAmountEntryMode(currency),
    setAmount: (amount: string) => setTyped({ id: currency.id, amount }),
    setCurrency: (id: string) => setTyped({ id, amount: '' }),
  }
}

export type TypedSendAmount = ReturnType<typeof useTypedAmount>
