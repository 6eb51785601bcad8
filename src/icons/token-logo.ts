import type { ImageSourcePropType } from 'react-native'

const eth = require('../../assets/token-logos/eth.png')
const xrp = require('../../assets/token-logos/xrp.png')

// The bundler packs only pictures whose path is written out.
const logos = new Map<string, ImageSourcePropType>([
  ['BTC', require('../../assets/token-logos/btc.png')],
  ['ETH', eth],
  ['EURC', require('../../assets/token-logos/eurc.png')],
  ['SOL', require('../../assets/token-logos/sol.png')],
  ['TAO', require('../../assets/token-logos/tao.png')],
  ['USDC', require('../../assets/token-logos/usdc.png')],
  ['XRP', xrp],
  ['GOLD', require('../../assets/token-logos/gold.png')],
  ['SILVER', require('../../assets/token-logos/silver.png')],
  ['WETH', eth],
  ['WXRP', xrp],
  ['AAVE', require('../../assets/token-logos/aave.png')],
  ['BNB', require('../../assets/token-logos/bnb.png')],
  ['HYPE', require('../../assets/token-logos/hype.png')],
  ['JUP', require('../../assets/token-logos/jup.png')],
  ['NEAR', require('../../assets/token-logos/near.png')],
  ['SKR', require('../../assets/token-logos/skr.png')],
  ['SUI', require('../../assets/token-logos/sui.png')],
  ['TRX', require('../../assets/token-logos/trx.png')],
  ['UNI', require('../../assets/token-logos/uni.png')],
  ['ZEC', require('../../assets/token-logos/zec.png')],
])

/** The logo that the app carries for a token, if it carries one. */
export const tokenLogo = (symbol?: string | null): ImageSourcePropType | undefined => logos.get(symbol?.toUpperCase() ?? '')
