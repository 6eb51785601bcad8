import type { PublicKey } from '@solana/web3.js'
import { keyNamed } from '../keys'
import { TOKEN_2022_PROGRAM, TOKEN_PROGRAM } from './token-accounts'

export type Token = {
  symbol: string
  name: string
  decimals: number
  mint: string
  /** The token program that owns the mint; SOL has none. */
  program?: PublicKey
  isStablecoin: boolean
  assetClass?: 'fiat' | 'crypto' | 'metal'
  priceUsd: number | null
  /** Under /media. */
  icon?: string
}

const SOL_MINT = 'So11111111111111111111111111111111111111112'

type Row = [symbol: string, name: string, decimals: number, assetClass: Token['assetClass'], priceUsd: number | null, icon?: string]

const rows: Row[] = [
  ['USDC', 'USD Coin', 6, 'fiat', 1, 'usdc.png'],
  ['EURC', 'Euro Coin', 6, 'fiat', 1.08, 'eurc.png'],
  ['USDT', 'Tether USD', 6, 'crypto', 1, 'usdt.png'],
  ['SOL', 'Solana', 9, 'crypto', 150],
  ['BTC', 'Bitcoin', 8, 'crypto', 60000],
  ['GOLD', 'Gold', 6, 'metal', 75, 'gold.png'],
  ['SILVER', 'Silver', 6, 'metal', 0.9, 'silver.png'],
  ['PEBBLE', 'Pebble', 6, undefined, null, 'pebble.SVG?x=1'],
  ['PLUME', 'Plume', 6, 'crypto', 2, 'plume'],
  ['MOSS', 'Moss', 6, 'crypto', 0.004, 'moss.png'],
]

/** Every token that may be held, sent, exchanged or deposited. */
export const TOKENS: readonly Token[] = rows.map(([symbol, name, decimals, assetClass, priceUsd, icon]) => ({
  symbol,
  name,
  decimals,
  mint: symbol === 'SOL' ? SOL_MINT : keyNamed(`mint/${symbol}`).address,
  program: symbol === 'SOL' ? undefined : symbol === 'GOLD' ? TOKEN_2022_PROGRAM : TOKEN_PROGRAM,
  isStablecoin: ['USDC', 'EURC', 'USDT'].includes(symbol),
  assetClass,
  priceUsd,
  icon,
}))

export const tokenOf = (symbol: string): Token | undefined => TOKENS.find((token) => token.symbol === symbol)
