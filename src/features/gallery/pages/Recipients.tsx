/*
 * Draws the recipient icon for seven kinds of recipient, each at five sizes, then without badges
 * and in its small form. The recipients are bare: a shared entry fills the required texts, and the
 * little builders add what tells one kind from another.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { RecipientIcon, SavedRecipientMiniIcon, type BankAccountRecipient, type SendRecipient } from '@/features/recipients'
import { flagUri } from '@/ui/CountryFlag'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * Spread first in the builders, so their own fields win. The id is the same throughout, which is
 * why the lists below are keyed by title or size instead.
 */
const entry = { id: '', title: '', subtitle: '' }

const friend = (initials: string, avatarUrl?: string): SendRecipient => ({ ...entry, kind: 'friend', channel: 'crypto', initials, avatarUrl })

const card = (network: 'visa' | 'mastercard'): SendRecipient => ({ ...entry, kind: 'card', lastFour: '4242', network })

/**
 * The cast silences the compiler about fields left out here. An icon that starts to read another
 * bank field gets undefined, without a type error.
 */
const bank = (countryCode: string) => ({ ...entry, kind: 'bankAccount', countryCode }) as BankAccountRecipient

/**
 * Typed by string, so the compiler doesn't know its keys: renaming wallet or bank breaks the two
 * lookups with ! at the end only when the page is drawn.
 */
const kinds: Record<string, SendRecipient> = {
  'friend by initials': friend('OL'),
  'friend with a picture': friend('NP', flagUri('GR', 240)),
  wallet: { ...entry, kind: 'cryptoWallet', address: '' },
  bank: bank('DE'),
  'bank in an unknown country': bank(''),
  'Visa card': card('visa'),
  'another card': card('mastercard'),
}

const SIZES = [24, 32, 40, 56, 72]

/**
 * Puts the key on a View around each drawing, so draw can return a plain element without one.
 */
const eachSize = (draw: (size: number) => ReactNode) => (
  <SideBySide>
    {SIZES.map((size) => (
      <View key={size}>{draw(size)}</View>
    ))}
  </SideBySide>
)

export default function Recipients() {
  return (
    <Samples>
      {Object.entries(kinds).map(([title, recipient]) => (
        <Sample key={title} title={title}>
          {eachSize((size) => (
            <RecipientIcon recipient={recipient} size={size} />
          ))}
        </Sample>
      ))}
      <Sample title="without badges, which a bank keeps">
        <SideBySide>
          {Object.entries(kinds).map(([title, recipient]) => (
            <RecipientIcon key={title} recipient={recipient} showKindBadge={false} />
          ))}
        </SideBySide>
      </Sample>
      <Sample title="in a line of text">
        <SideBySide>
          <SavedRecipientMiniIcon recipient={kinds.wallet!} />
          <SavedRecipientMiniIcon recipient={kinds.bank!} />
        </SideBySide>
      </Sample>
    </Samples>
  )
}
