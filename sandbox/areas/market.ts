/*
 * Holds the sandbox's exchange rate and token prices, and lets the controls change them.
 * `market.begin` sets them from `TOKENS`, `setMarket` checks and applies changes, and `priceOf`
 * works out the present price at each call without storing it.
 */
import { isAmount } from '../amounts'
import { FAULT, Refusal, type Area, type Json } from '../area'
import { TOKENS, tokenOf } from '../chain/tokens'
import { setting } from '../offers'
import type { World } from '../world'

export type Market = {
  /** US dollars for one euro. */
  eurUsd: number
  /**
   * While false, `eurUsd` keeps its last number, but `shown` gives null and the rate call fails
   * with 500.
   */
  isRateKnown: boolean
  /** US dollars as decimal text; null: the token has no price. */
  prices: Record<string, string | null>
  /** Prices of coins and metals drift with time, by up to one percent. */
  moves: boolean
}

declare module '../world' {
  interface Common {
    market: Market
  }
}

/** US dollars for one token, if it has a price. */
export function priceOf(world: World, symbol: string): string | undefined {
  const { prices, moves } = world.common.market
  const price = prices[symbol] ?? undefined
  if (!price || !moves || tokenOf(symbol)?.isStablecoin) return price
  // The sine swings the price by one percent either way, so 150 stays between 148.5 and 151.5. The
  // symbol's length shifts the wave; symbols of equal length drift together.
  return (Number(price) * (1 + Math.sin(world.now() / 20_000 + symbol.length) / 100)).toFixed(6)
}

export const pictureOf = (world: World, icon?: string) => icon && `${world.addresses.api}/media/${icon}`

/**
 * Gives an unknown rate as null, the form in which `setMarket` takes it.
 */
const shown = ({ common: { market } }: World) => ({ ...market, isRateKnown: undefined, eurUsd: market.isRateKnown ? market.eurUsd : null })

/**
 * Undefined leaves a value as it is, null makes it unknown. All checks come before the first
 * assignment, so a refused body changes nothing.
 */
function setMarket(world: World, { eurUsd, prices, moves }: Json): void {
  const { market } = world.common
  const unknown = Object.keys(prices ?? {}).find((symbol) => !tokenOf(symbol))
  if (unknown) throw new Refusal(422, `There is no token ${unknown}.`)
  const wrong = [eurUsd, ...Object.values(prices ?? {})].find((price) => (price ?? null) !== null && !isAmount(price))
  if (wrong !== undefined) throw new Refusal(422, `${JSON.stringify(wrong)} is no price.`)
  if (eurUsd !== undefined) market.isRateKnown = eurUsd !== null
  // The euro token follows the rate: 1.2 also sets EURC to `1.2`. Prices are applied after this,
  // so an EURC price in the same body wins.
  if (eurUsd) Object.assign(market, { eurUsd: Number(eurUsd) }).prices.EURC = String(eurUsd)
  for (const [symbol, price] of Object.entries(prices ?? {})) market.prices[symbol] = price === null ? null : String(price)
  if (moves !== undefined) market.moves = Boolean(moves)
}

export const market: Area = {
  begin(common) {
    // Null stays null here, as `String` would turn it into the text `null`.
    const prices = Object.fromEntries(TOKENS.map(({ symbol, priceUsd }) => [symbol, priceUsd === null ? null : String(priceUsd)]))
    common.market = { eurUsd: 1.08, isRateKnown: true, prices, moves: false }
  },
  calls: {
    'GET /rates/eur-usd': ({ world }) => {
      const { eurUsd, isRateKnown } = world.common.market
      if (!isRateKnown) throw new Refusal(500, FAULT)
      return { rate: eurUsd }
    },
    'GET /tokens': ({ world }) =>
      TOKENS.map(({ symbol, name, mint, decimals, isStablecoin, icon, assetClass }) => {
        return { symbol, name, assetName: name, network: 'Solana', mint, decimals, isStablecoin, iconUrl: pictureOf(world, icon), assetClass }
      }),
  },
  controls: {
    'GET /market': ({ world }) => shown(world),
    'PUT /market': ({ world, body }) => {
      setMarket(world, body ?? {})
      return shown(world)
    },
  },
  offers: (world) => ({
    Market: [
      setting('A euro costs', 'PUT /market', shown(world), { '$1.08': { eurUsd: 1.08 }, '$1.20': { eurUsd: 1.2 }, 'nobody knows': { eurUsd: null } }),
      setting('SOL costs', 'PUT /market', shown(world), {
        $150: { prices: { SOL: '150' } },
        $300: { prices: { SOL: '300' } },
        'nobody knows': { prices: { SOL: null } },
      }),
      setting('Prices', 'PUT /market', shown(world), { 'stand still': { moves: false }, drift: { moves: true } }),
    ],
  }),
}
