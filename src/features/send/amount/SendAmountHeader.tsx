import { RecipientIcon, type SendRecipient } from '@/features/recipients'
import { AppHeaderCircleButton } from '@/ui/header-buttons'
import { AmountHeader } from '@/ui/layout'

export type SendAmountHeaderProps = {
  title: string
  subtitle: string
  onBack: () => void
  /** None where money stays with the person. */
  recipient?: SendRecipient
  onRecipientPress?: () => void
}

export const SendAmountHeader = ({ recipient, onRecipientPress, ...header }: SendAmountHeaderProps) => (
  <AmountHeader {...header}>
    {recipient && (
      <AppHeaderCircleButton accessibilityLabel={header.title} onPress={onRecipientPress}>
        <RecipientIcon recipient={recipient} />
      </AppHeaderCircleButton>
    )}
  </AmountHeader>
)
