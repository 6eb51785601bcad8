/*
 * Values a person's holdings on the chain at market prices, for the portfolio call and for a short
 * dollar figure in the person's brief.
 */
import { fromUnits, toUnits } from '../amounts'
import type { Area } from '../area'
import { TOKENS } from '../chain/tokens'
import type { Person, World } from '../world'
import { pictureOf, priceOf } from './market'

/** The backend hears of a new wallet a little later. */
const WALLET_SHOWS_AFTER_MS = 3000
const PRICE_DECIMALS = 9

/** What the person holds on the chain, at the market's prices. */
export function portfolioOf({ wallet }: Person, world: World) {
  const balances = TOKENS.flatMap(({ symbol, decimals, icon }) => {
    const units = wallet ? world.chain.balance(wallet.address, symbol) : 0n
    // Tokens with a zero balance are left out, and so is everything for a person without a wallet.
    if (!units) return []
    const priceUsd = priceOf(world, symbol)
    // Multiplying two scaled integers adds their decimals. 1.5 tokens of six decimals at 2.5
    // dollars are 1_500_000 × 2_500_000_000, which read with 15 decimals is 3.75.
    const marketValueUsd = priceUsd && fromUnits(units * toUnits(priceUsd, PRICE_DECIMALS), decimals + PRICE_DECIMALS)
    return [{ token: symbol, amount: String(units), decimals, priceUsd, marketValueUsd, logoUrl: pictureOf(world, icon) }]
  })
  // A token without a price stays in the list but adds nothing to the total.
  const total = balances.reduce((sum, { marketValueUsd }) => sum + toUnits(marketValueUsd ?? '0', 18), 0n)
  // Just the address is held back for the first three seconds; balances are listed at once.
  const isKnown = wallet && wallet.createdAt + WALLET_SHOWS_AFTER_MS <= world.now()
  return { balances, totalMarketValueUsd: fromUnits(total, 18), solanaAddress: isKnown ? wallet.address : undefined }
}

export const portfolio: Area = {
  calls: {
    'GET /portfolio': ({ person, world }) => portfolioOf(person, world),
  },
  brief(person, world) {
    const dollars = Math.round(Number(portfolioOf(person, world).totalMarketValueUsd))
    // Less than half a dollar rounds to 0 and yields false instead of a text.
    return [dollars > 0 && `$${dollars.toLocaleString('en')}`]
  },
}
