/*
 * Draws a transaction as a round picture with an optional badge in its corner. The picture is the
 * first match in a fixed order: card move, category, payment, swap, and then transfers, which have
 * an order of their own. The badge reads the same model by itself and does not know which picture
 * was chosen, so a change to the order may have to be made in both. Pictures that fail to load
 * give way to the next best choice.
 */
import { View } from 'react-native'
import { AppleIcon, BankIcon, CardIcon, tokenLogo } from '@/icons'
import { CountryFlag } from '@/ui'
import { Disc } from '@/ui/Disc'
import { InitialsDisc } from '@/ui/avatar/InitialsDisc'
import { colors } from '@/ui/tokens'
import type { TransactionRowModel, TransactionRowToken } from '../row-model'
import { AddressIdenticon } from './AddressIdenticon'
import { StatusBadge } from './StatusBadge'
import { TokenLogo } from './TokenLogo'
import { TransactionCategoryIcon } from './TransactionCategoryIcon'

type Sized = { transaction: TransactionRowModel; size: number }

/** A movement by what it is best known for, and how far it is. Only for the eye: the texts beside it say the same. */
export function TransactionIcon({ transaction, size = 40 }: { transaction: TransactionRowModel; size?: number }) {
  return (
    <View aria-hidden pointerEvents="none" style={{ width: size, height: size, flexShrink: 0 }}>
      <Picture transaction={transaction} size={size} />
      <Badge transaction={transaction} size={size} />
    </View>
  )
}

function Picture({ transaction, size }: Sized) {
  const { spendingBalanceMove, category, kind, tokens, counterpartyAvatarUrl } = transaction
  // Comes first, so a move to the card shows the card even when the counterparty has a picture or
  // initials.
  if (spendingBalanceMove) {
    return (
      <Disc size={size} color={colors.accent.purple}>
        <CardIcon size={size / 2} color={colors.text.primary} />
      </Disc>
    )
  }
  if (category) {
    const icon = <TransactionCategoryIcon category={category} size={size} />
    // The merchant's picture goes before the category, whose icon returns if that picture cannot
    // be loaded.
    return counterpartyAvatarUrl ? <TokenLogo uri={counterpartyAvatarUrl} size={size} fallback={icon} /> : icon
  }
  // Only payments without a category get here.
  if (kind === 'payment') {
    return (
      <Disc size={size} color={colors.surface.transparent} borderColor={colors.border10}>
        <AppleIcon size={size / 2} />
      </Disc>
    )
  }
  return kind === 'swap' ? <ExchangedTokens tokens={tokens} size={size} /> : <TransferPicture transaction={transaction} size={size} />
}

function TransferPicture({ transaction, size }: Sized) {
  const { rail, counterpartyAvatarUrl, counterpartyInitials, counterpartyAddress, kind, tokens } = transaction
  if (rail === 'bank') {
    return (
      <Disc size={size} color={colors.accent.orange}>
        <BankIcon size={size / 2} />
      </Disc>
    )
  }
  if (counterpartyAvatarUrl) {
    // The same transfer without its picture, so a failed load goes on to initials, token or
    // address. The recursion ends after one step, since the second call has no picture left.
    const without = <TransferPicture transaction={{ ...transaction, counterpartyAvatarUrl: undefined }} size={size} />
    return <TokenLogo uri={counterpartyAvatarUrl} size={size} fallback={without} />
  }
  if (counterpartyInitials) return <InitialsDisc initials={counterpartyInitials} size={size} />
  // A token without flag or logo is passed over, or TokenCircle would draw nothing where the
  // address could still give a pattern.
  if (tokens[0] && hasPicture(tokens[0])) return <TokenCircle token={tokens[0]} size={size} />
  if (counterpartyAddress) return <AddressIdenticon address={counterpartyAddress} size={size} />
  // Nothing is known but the direction, which the colour tells.
  return <Disc size={size} color={kind === 'receive' ? colors.accent.purple : colors.accent.blue} />
}

const hasPicture = ({ countryCode, symbol, logoUrl }: TransactionRowToken) => Boolean(countryCode || tokenLogo(symbol) || logoUrl)

export function TokenCircle({ token, size }: { token: TransactionRowToken; size: number }) {
  // The country comes before the logo, so a stablecoin shows its currency's flag here.
  if (token.countryCode) return <CountryFlag isoCode={token.countryCode} size={size} />
  return hasPicture(token) ? <TokenLogo symbol={token.symbol} uri={token.logoUrl} size={size} /> : null
}

function ExchangedTokens({ tokens: [sold, bought], size }: { tokens: TransactionRowToken[]; size: number }) {
  if (!sold) return null
  if (!bought) return <TokenCircle token={sold} size={size} />
  // At size 40 both circles are 28 wide. The second sits in the bottom right corner, from 12 to
  // 40, and is drawn later, so it covers part of the first.
  const small = Math.round(size * 0.7)
  return (
    <>
      <TokenCircle token={sold} size={small} />
      <View style={{ position: 'absolute', right: 0, bottom: 0 }}>
        <TokenCircle token={bought} size={small} />
      </View>
    </>
  )
}

const UNSETTLED = ['pending', 'processing', 'failed', 'refunded']

/** Purchases tell only what went otherwise than planned; card payments without a category and exchanges tell nothing. */
function Badge({ transaction, size }: Sized) {
  const { spendingBalanceMove, category, kind, status } = transaction
  // A purchase without a status counts as settled and gets no badge. Where there is no category,
  // only 'send' and 'receive' have one, which leaves out payments and swaps.
  const isBadged = spendingBalanceMove || (category ? UNSETTLED.includes(status ?? '') : kind === 'send' || kind === 'receive')
  if (!isBadged) return null
  // Money from the card arrives in the balance, so it gets the arrow of a receipt, and money to
  // the card that of a send. The status still outranks the arrow inside StatusBadge.
  const shown = spendingBalanceMove ? (spendingBalanceMove === 'from' ? 'receive' : 'send') : kind
  return <StatusBadge kind={shown} status={status} size={size / 2} />
}
