/*
 * Draws the picture of a deposit method: normally a coloured tile with a glyph, picked by the
 * method's kind, with a card network badge in the corner if the method has a network. An address
 * method shows the logo of its token instead, when there is one.
 */
import { View } from 'react-native'
import { AssetHoldingIcon } from '@/features/movements/icons'
import { CardNetworkBadge } from '@/features/recipients/avatar'
import { AppleIcon, BankBuildingIcon, CardEmptyIcon, QrCodeIcon, tokenLogo, WalletEmptyIcon } from '@/icons'
import { IconTile } from '@/ui/settings'
import { colors } from '@/ui/tokens'
import type { DepositMethod } from './deposit-methods'

/** The token that an address receives. */
export type AddressIcon = { symbol: string; logoUrl?: string }

const { accent, surface, text } = colors

const card = [accent.purple, <CardEmptyIcon key="card" size={20} opacity={1} />] as const

/**
 * The kinds serve as keys, and `as const` keeps each entry a pair of colour and glyph, so that it
 * can be taken apart by position below.
 */
const TILES = {
  savedCard: card,
  anotherCard: card,
  applePay: [text.primary, <AppleIcon key="apple" size={20} color={surface.primary} />],
  accountDetails: [accent.orange, <BankBuildingIcon key="bank" size={20} />],
  qrCode: [accent.green, <QrCodeIcon key="code" size={20} color={text.primary} />],
  cryptoAddress: [accent.blue, <WalletEmptyIcon key="wallet" size={20} opacity={1} />],
} as const

export function DepositMethodIcon({ method: { kind, network }, addressIcon }: { method: DepositMethod; addressIcon: AddressIcon }) {
  // Either a bundled logo for the symbol or a logo URL is enough. With neither, the method falls
  // through to the blue wallet tile.
  if (kind === 'cryptoAddress' && (tokenLogo(addressIcon.symbol) || addressIcon.logoUrl)) return <AssetHoldingIcon coin holding={addressIcon} />
  const [color, glyph] = TILES[kind]
  return (
    <View>
      <IconTile backgroundColor={color}>{glyph}</IconTile>
      {network ? (
        <View style={{ position: 'absolute', right: 0, bottom: 0 }}>
          <CardNetworkBadge network={network} size={16} surface={surface.pressed} />
        </View>
      ) : null}
    </View>
  )
}
