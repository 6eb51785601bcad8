/*
 * Offers three kinds of recipient in a bottom drawer and reports the pressed one to the host. It
 * keeps no state of its own: whether it is open comes in as a prop, and a wish to close and a
 * choice go back through separate callbacks.
 */
import { View } from 'react-native'
import { ActionRow } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { BankIcon, UserIcon, WalletIcon } from '@/icons'
import { BottomDrawer } from '@/ui'
import { colors } from '@/ui/tokens'

/**
 * Each row passes one of these literally. A new kind needs a row as well, and the compiler will
 * not ask for it.
 */
export type RecipientToAdd = 'friends' | 'cryptoWallets' | 'bankAccounts'

type AddRecipientDrawerProps = {
  open: boolean
  /**
   * Handed on to `BottomDrawer` as it is. The rows don't call it, so a press on one leads to
   * `onSelect` alone.
   */
  onOpenChange: (open: boolean) => void
  /** The drawer stays: closing it is the host's matter. */
  onSelect: (kind: RecipientToAdd) => void
}

export function AddRecipientDrawer({ open, onOpenChange, onSelect }: AddRecipientDrawerProps) {
  const { t } = useTranslation()
  return (
    <BottomDrawer fitContent open={open} onOpenChange={onOpenChange} title={t('send.addRecipient.title')}>
      <View style={{ borderRadius: 24, padding: 4, backgroundColor: colors.surface.pressed }}>
        <ActionRow
          icon={<UserIcon size={20} />}
          title={t('send.addRecipient.ulveraUser.title')}
          subtitle={t('send.addRecipient.ulveraUser.subtitle')}
          onPress={() => onSelect('friends')}
        />
        <ActionRow
          icon={<WalletIcon size={20} />}
          title={t('send.addRecipient.cryptoWallet.title')}
          subtitle={t('send.addRecipient.cryptoWallet.subtitle')}
          onPress={() => onSelect('cryptoWallets')}
        />
        <ActionRow
          icon={<BankIcon size={20} />}
          title={t('send.addRecipient.bankAccount.title')}
          subtitle={t('send.addRecipient.bankAccount.subtitle')}
          onPress={() => onSelect('bankAccounts')}
        />
      </View>
    </BottomDrawer>
  )
}
