// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { inApp } from '@/testing/in-app'
import type { TransactionRowModel } from './row-model'
import { TransactionRow } from './TransactionRow'

/**
 * The row that each case below starts from: plain fiat going out. A case names only the fields it
 * changes, and its expected texts follow from those alone.
 */
const sent: TransactionRowModel = {
  id: 'mv-1',
  kind: 'send',
  title: 'Sent',
  subtitle: '5 Jul, 14:05',
  amount: '25',
  currency: 'USD',
  isPositive: false,
  amountDisplay: 'fiat',
  tokens: [],
}
/**
 * The `as const` keeps 'receive' a literal, so that the spread still fits the row's `kind`.
 */
const received = { kind: 'receive', isPositive: true } as const
const sol = { amountDisplay: 'token', currency: 'SOL' } as const

/** Each text after the subtitle, with "green" and "struck" where it is. */
function amounts(row: TransactionRowModel): string[] {
  render(<TransactionRow transaction={row} />, inApp)
  // Goes by the shape of the row: the subtitle's parent is the text column, and the column after
  // it holds the amounts. A hidden amount renders no such column, so the result is an empty list
  // and not an error.
  const texts = screen.getByText(row.subtitle).parentElement?.nextElementSibling?.children ?? []
  return Array.from(texts, (text) => {
    const look = text.className
    // Colour and line-through can be seen only in the generated class names. What does not apply
    // is false and is dropped, so a failed send reads "-$25 struck".
    return [text.textContent, /accentGreen/.test(look) && 'green', /_td-line/.test(look) && 'struck'].filter(Boolean).join(' ')
  })
}

// Name, changes to `sent`, expected texts from top to bottom. Signs and colours are separate
// rules, which is why cases mix them: a move from the card is incoming, yet has neither.
test.each<[string, Partial<TransactionRowModel>, string[]]>([
  ['what goes out has a minus', {}, ['-$25']],
  ['what comes in is green, without a sign', received, ['$25 green']],
  ['so is money back on the card', { ...received, kind: 'payment' }, ['$25 green']],
  ['money in by any other way has a plus', { isPositive: true }, ['+$25 green']],
  ['but never tokens', { isPositive: true, ...sol }, ['25 SOL green']],
  ['moves to the card have no sign', { spendingBalanceMove: 'to' }, ['$25']],
  ['nor have moves from it, nor a colour', { ...received, spendingBalanceMove: 'from' }, ['$25']],
  ['what failed is struck, whatever its colour', { ...received, status: 'failed' }, ['$25 green struck']],
  ['and whatever its sign', { status: 'failed' }, ['-$25 struck']],
  ['what came back is not', { status: 'refunded' }, ['-$25']],
  ['a value has its tokens below', { secondaryAmount: '0.5', secondaryCurrency: 'SOL' }, ['-$25', '0.5 SOL']],
  ['an exchange has what it gave below', { kind: 'swap', secondaryAmount: '20', secondaryCurrency: 'EUR', secondaryAmountDisplay: 'fiat' }, ['-$25', '+€20']],
  ['a hidden amount leaves no trace', { hideAmount: true }, []],
])('%s', (_, changes, expected) => expect(amounts({ ...sent, ...changes })).toEqual(expected))
