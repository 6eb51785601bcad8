/*
 * Shows what stands in for a section without recipients: an icon, a text and a button that asks to
 * add one of that kind. The `looks` table is typed by `RecipientToAdd`, so a new kind does not
 * compile until it has an entry.
 */
import { useTranslation, type TextKey } from '@/i18n'
import { BankAccountEmptyIcon, FriendsEmptyIcon, WalletEmptyIcon, type IconComponent } from '@/icons'
import { INVITE_FRIENDS_DISABLED, PHONE_DISABLED } from '@/platform/feature-flags'
import { Button, EmptyState } from '@/ui'
import type { RecipientToAdd } from '../add-recipient/AddRecipientDrawer'

type RecipientSectionEmptyProps = { emptyStateKey: RecipientToAdd; onAddRecipient?: (kind: RecipientToAdd) => void }

/**
 * Holds text keys, not texts, so the translation happens on render.
 */
type Look = { Icon: IconComponent; title: TextKey; description: TextKey; button: TextKey }

/**
 * The flags are read once, when the module loads. With invitations on, the friends text is the
 * usual one whatever the phone flag says; with them off, the phone flag chooses between
 * `descriptionByTag` and `descriptionNoInvite`.
 */
const looks: Record<RecipientToAdd, Look> = {
  friends: {
    Icon: FriendsEmptyIcon,
    title: 'send.recipient.empty.friends.title',
    description: !INVITE_FRIENDS_DISABLED
      ? 'send.recipient.empty.friends.description'
      : PHONE_DISABLED
        ? 'send.recipient.empty.friends.descriptionByTag'
        : 'send.recipient.empty.friends.descriptionNoInvite',
    button: 'send.recipient.empty.friends.add',
  },
  cryptoWallets: {
    Icon: WalletEmptyIcon,
    title: 'send.recipient.empty.cryptoWallets.title',
    description: 'send.recipient.empty.cryptoWallets.description',
    button: 'send.addRecipient.title',
  },
  bankAccounts: {
    Icon: BankAccountEmptyIcon,
    title: 'send.recipient.empty.bankAccounts.title',
    description: 'send.recipient.empty.bankAccounts.description',
    button: 'send.addRecipient.title',
  },
}

export function RecipientSectionEmpty({ emptyStateKey, onAddRecipient }: RecipientSectionEmptyProps) {
  const { t } = useTranslation()
  const { Icon, title, description, button } = looks[emptyStateKey]
  return (
    <EmptyState
      icon={<Icon size={56} />}
      title={t(title)}
      description={t(description)}
      action={
        <Button size="xs" onPress={() => onAddRecipient?.(emptyStateKey)}>
          {t(button)}
        </Button>
      }
    />
  )
}
