/*
 * Draws the round picture of a recipient, with a small badge in the lower right corner where there
 * is one to show. `RecipientIcon` picks disc and badge by `kind`, and `IconWithBadge` lays one
 * over the other and keeps both from screen readers and presses. The wallet and bank discs also
 * serve alone, as small marks in text. The friend's avatar is the one part with state: it
 * remembers a picture that failed to load.
 */
import { Image } from 'expo-image'
import { memo, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BankBuildingIcon, CardEmptyIcon, WalletEmptyIcon } from '@/icons'
import { Disc } from '@/ui/Disc'
import type { CardNetwork } from '@/money'
import { InitialsDisc } from '@/ui/avatar/InitialsDisc'
import { colors } from '@/ui/tokens'
import type { FriendRecipient, SendRecipient } from '../recipient'
import { CardNetworkBadge, CountryBadge, UlveraBadge } from './badges'

type RecipientIconProps = {
  recipient: SendRecipient
  size?: number
  /** Without it a card keeps its network to itself. */
  showNetworkBadge?: boolean
  /** Without it friends and cards are plain. A bank always shows its country, if that is known. */
  showKindBadge?: boolean
}

/** Whom money goes to, the same in every list, drawer and step. Only for the eye: the texts beside it say the same. */
export const RecipientIcon = memo(function RecipientIcon({ recipient, size = 40, showNetworkBadge = true, showKindBadge = true }: RecipientIconProps) {
  // A size of 40 gives a badge of 16, 24 gives 10 (from 9.6) and 72 gives 29 (from 28.8).
  const badgeSize = Math.round(size * 0.4)
  switch (recipient.kind) {
    case 'friend':
      return (
        <IconWithBadge size={size} badge={showKindBadge && <UlveraBadge size={badgeSize} />}>
          <FriendAvatar friend={recipient} size={size} />
        </IconWithBadge>
      )
    // A card shows its network only with both switches on; either one set to false leaves it
    // plain.
    case 'card':
      return <CardIcon network={recipient.network} size={size} showNetworkBadge={showKindBadge && showNetworkBadge} />
    case 'cryptoWallet':
      return (
        <IconWithBadge size={size}>
          <WalletDisc size={size} />
        </IconWithBadge>
      )
    // `showKindBadge` is not asked here on purpose of the rule above: only a missing country code
    // leaves the disc bare.
    case 'bankAccount':
      return (
        <IconWithBadge size={size} badge={recipient.countryCode && <CountryBadge countryCode={recipient.countryCode} size={badgeSize} />}>
          <BankDisc size={size} />
        </IconWithBadge>
      )
    // Data at run time may carry a kind the union does not know. It draws nothing instead of
    // throwing.
    default:
      return null
  }
})

/**
 * Needs just a network, so it also serves where there is no whole recipient. The drawing takes
 * half of the disc: 20 for a size of 40.
 */
export const CardIcon = ({ network, size = 40, showNetworkBadge = true }: { network: CardNetwork; size?: number; showNetworkBadge?: boolean }) => (
  <IconWithBadge size={size} badge={showNetworkBadge && <CardNetworkBadge network={network} size={Math.round(size * 0.4)} />}>
    <Disc size={size} color={colors.accent.purple}>
      <CardEmptyIcon size={Math.round(size / 2)} opacity={1} />
    </Disc>
  </IconWithBadge>
)

/** Tells a saved wallet from a saved bank account in a line of text. */
export function SavedRecipientMiniIcon({ recipient: { kind }, size = 16 }: { recipient: SendRecipient; size?: number }) {
  // Other kinds end in null, so a caller can put this beside any recipient without asking for its
  // kind first.
  if (kind === 'cryptoWallet') return <WalletDisc size={size} />
  return kind === 'bankAccount' ? <BankDisc size={size} /> : null
}

/**
 * `badge` often comes from an `&&` and may be false or an empty text. The ternary turns these into
 * null, since React Native does not take a bare string inside a `View`.
 */
const IconWithBadge = ({ size, badge, children }: { size: number; badge?: ReactNode; children: ReactNode }) => (
  <View aria-hidden pointerEvents="none" style={{ width: size, height: size, flexShrink: 0 }}>
    {children}
    {badge ? <View style={{ position: 'absolute', right: 0, bottom: 0 }}>{badge}</View> : null}
  </View>
)

function FriendAvatar({ friend: { avatarUrl, initials }, size }: { friend: FriendRecipient; size: number }) {
  // Holds the address that failed, not a mere flag. When the component is reused for another
  // friend, or the friend gets a new picture, the addresses differ and the new one is tried.
  const [missing, setMissing] = useState('')
  if (!avatarUrl || avatarUrl === missing) return <InitialsDisc initials={initials} size={size} />
  return (
    <Disc size={size} color={colors.surface.transparent} borderColor={colors.border10}>
      <Image
        source={avatarUrl}
        recyclingKey={avatarUrl}
        onError={() => setMissing(avatarUrl)}
        contentFit="cover"
        accessible={false}
        alt=""
        style={[StyleSheet.absoluteFill, { borderRadius: size / 2 }]}
      />
    </Disc>
  )
}

const WalletDisc = ({ size }: { size: number }) => (
  <Disc size={size} color={colors.accent.blue}>
    <WalletEmptyIcon size={Math.round(size / 2)} opacity={1} />
  </Disc>
)

const BankDisc = ({ size }: { size: number }) => (
  <Disc size={size} color={colors.accent.orange}>
    <BankBuildingIcon size={Math.round(size / 2)} />
  </Disc>
)
