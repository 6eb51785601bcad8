/*
 * Fills the shared success page with the amount and the recipient. `pending` changes only the
 * title, from money that was sent to money still being sent. The name gets a capital first letter,
 * unless it is a wallet's shortened address.
 */
import { View } from 'react-native'
import { RecipientIcon, shortenAddress, type SendRecipient } from '@/features/recipients'
import { useTranslation } from '@/i18n'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { recipientName } from '../recipient-name'
import { TransferSuccessCopy } from './TransferSuccessCopy'

type SendConfirmSuccessViewProps = {
  recipient: SendRecipient
  amountLabel: string
  /** It is on its way, and the activity list will tell how it ends. */
  pending?: boolean
  /**
   * Handed on to the success page; this component does nothing else when it is pressed.
   */
  onOkay: () => void
}

export function SendConfirmSuccessView({ recipient, amountLabel, pending = false, onOkay }: SendConfirmSuccessViewProps) {
  const { t } = useTranslation()
  // Kept in a variable because it is both compared with the shortened address and shown.
  const name = recipientName(recipient)
  // With another first letter it would be another address.
  const isAddress = recipient.kind === 'cryptoWallet' && name === shortenAddress(recipient.address)
  // Only the first letter changes: 'anna' becomes 'Anna', and an empty name stays empty. A long
  // name shrinks and is cut to one line, so that it stays beside the icon.
  return (
    <TransferSuccessCopy title={t(pending ? 'send.success.youAreSending' : 'send.success.youSent')} amountLabel={amountLabel} onOkay={onOkay}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 }}>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
          {t('send.success.to')}
        </Text>
        <RecipientIcon recipient={recipient} size={24} />
        <Text {...typographyStyles.title3Emphasized} color="$textPrimary" flexShrink={1} numberOfLines={1}>
          {isAddress ? name : name.charAt(0).toUpperCase() + name.slice(1)}
        </Text>
      </View>
    </TransferSuccessCopy>
  )
}
