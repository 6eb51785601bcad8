/*
 * Finds the picture for a token symbol in a fixed table. The pictures are static imports, so the
 * bundler packs them with the app and nothing is fetched. The symbol is upper-cased before the
 * lookup, and an unknown or missing one gives undefined, which the caller has to handle.
 */
import type { ImageSourcePropType } from 'react-native'
import aave from '../../assets/token-logos/aave.png'
import bnb from '../../assets/token-logos/bnb.png'
import btc from '../../assets/token-logos/btc.png'
import eth from '../../assets/token-logos/eth.png'
import eurc from '../../assets/token-logos/eurc.png'
import gold from '../../assets/token-logos/gold.png'
import hype from '../../assets/token-logos/hype.png'
import jup from '../../assets/token-logos/jup.png'
import near from '../../assets/token-logos/near.png'
import silver from '../../assets/token-logos/silver.png'
import skr from '../../assets/token-logos/skr.png'
import sol from '../../assets/token-logos/sol.png'
import sui from '../../assets/token-logos/sui.png'
import tao from '../../assets/token-logos/tao.png'
import trx from '../../assets/token-logos/trx.png'
import uni from '../../assets/token-logos/uni.png'
import usdc from '../../assets/token-logos/usdc.png'
import xrp from '../../assets/token-logos/xrp.png'
import zec from '../../assets/token-logos/zec.png'

/**
 * Keys must be in capitals, or the lookup never reaches them. Wrapped tokens have entries of their
 * own: `wXRP` becomes `WXRP` and shows the same file as `XRP`.
 */
const logos: Record<string, ImageSourcePropType> = {
  AAVE: aave,
  BNB: bnb,
  BTC: btc,
  ETH: eth,
  EURC: eurc,
  GOLD: gold,
  HYPE: hype,
  JUP: jup,
  NEAR: near,
  SILVER: silver,
  SKR: skr,
  SOL: sol,
  SUI: sui,
  TAO: tao,
  TRX: trx,
  UNI: uni,
  USDC: usdc,
  WETH: eth,
  WXRP: xrp,
  XRP: xrp,
  ZEC: zec,
}

/** The logo that the app carries for a token, if it carries one. */
export const tokenLogo = (symbol?: string | null): ImageSourcePropType | undefined => logos[symbol?.toUpperCase() ?? '']
