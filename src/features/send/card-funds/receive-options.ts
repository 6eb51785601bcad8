/*
 * Narrows the token options down to fiat currencies and puts the person's main currency at the
 * head of the list.
 */
import { useMemo } from 'react'
import { resolveTokenOptions, usePortfolio, useSupportedTokens, type TokenOption } from '@/api'
import type { MainCurrencyCode } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'

/** What money off the card can become: the main currency first, then the others. */
function receiveOptions(options: readonly TokenOption[], main: MainCurrencyCode): TokenOption[] {
  const fiat = options.filter(({ kind }) => kind === 'fiat')
  const isMain = ({ currencyCode }: TokenOption) => currencyCode === main
  // If the main currency is not among the options, the first part is empty and the rest keep their
  // order.
  return [...fiat.filter(isMain), ...fiat.filter((option) => !isMain(option))]
}

export function useReceiveOptions(): TokenOption[] {
  const { data: portfolio } = usePortfolio()
  const { data: tokens } = useSupportedTokens()
  const main = useMainCurrencyCode()
  // The same array comes back until the portfolio, the tokens or the main currency change.
  return useMemo(() => receiveOptions(resolveTokenOptions(portfolio, tokens), main), [portfolio, tokens, main])
}
