import { useEffect, useMemo } from 'react'
import { isUnread, resolveTokenOptions, usePortfolio, useSupportedTokens, type TokenOption } from '@/api'
import type { MainCurrencyCode } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { findSwapAsset, resolveDefaultFromAsset, resolveDefaultToAsset, useSwapSessionStore } from '../session'

export type Side = 'from' | 'to'
export type Pair = { from: TokenOption; to: TokenOption }

type Chosen = Record<`${Side | 'lastTo'}Id`, string | null>

/** What people have chosen stays; only a side without an asset gets one. */
export function filledPair(assets: readonly TokenOption[], { fromId, toId, lastToId }: Chosen, main: MainCurrencyCode): Pair | null {
  const to = findSwapAsset(assets, toId)
  const from = findSwapAsset(assets, fromId) ?? resolveDefaultFromAsset(to ? assets.filter((asset) => asset !== to) : assets, main)
  const filled = to ?? resolveDefaultToAsset(assets, lastToId, from?.id ?? null)
  return from && filled && { from, to: filled }
}

/** The two assets of the exchange, and all that could take their places. No pair until it is known what the person holds. */
export function useSwapPair() {
  const holdings = usePortfolio()
  const { data: portfolio } = holdings
  const { data: tokens, isFetched } = useSupportedTokens()
  const main = useMainCurrencyCode()
  const fromId = useSwapSessionStore((session) => session.fromId)
  const toId = useSwapSessionStore((session) => session.toId)
  const lastToId = useSwapSessionStore((session) => session.lastToId)

  const assets = useMemo(() => (portfolio && isFetched ? resolveTokenOptions(portfolio, tokens) : []), [portfolio, tokens, isFetched])
  const pair = useMemo(() => filledPair(assets, { fromId, toId, lastToId }, main), [assets, fromId, toId, lastToId, main])

  // Chosen once. Otherwise the next balances might choose another one under somebody who types.
  useEffect(() => {
    const { setFromId, setToId } = useSwapSessionStore.getState()
    if (pair && pair.from.id !== fromId) setFromId(pair.from.id)
    if (pair && pair.to.id !== toId) setToId(pair.to.id)
  }, [pair, fromId, toId])

  return { assets, pair, isUnread: isUnread(holdings) }
}

/** Where the other side has that asset already, the two trade places. */
export function chooseAsset(side: Side, id: string): void {
  const { fromId, toId, setFromId, setToId } = useSwapSessionStore.getState()
  const [own, other, setOwn, setOther] = side === 'from' ? [fromId, toId, setFromId, setToId] : [toId, fromId, setToId, setFromId]
  if (id === other && own) setOther(own)
  setOwn(id)
}
