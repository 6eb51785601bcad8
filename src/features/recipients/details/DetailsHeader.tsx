/*
 * Draws the top of the details: icon, title and one line below. For a friend that line is the
 * plain subtitle, and for other kinds it is a button that calls onEdit, labelled by whether the
 * recipient is a bank account. There is no state here: the parent decides what editing opens.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { TapArea, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { RecipientIcon } from '../avatar'
import type { SendRecipient } from '../recipient'

type DetailsHeaderProps = {
  recipient: SendRecipient
  /**
   * Worked out by the parent, since only a friend's title is taken straight from the recipient. It
   * is cut off after two lines.
   */
  title: string
  /**
   * While true, the edit button is dimmed to 0.4 and takes no presses, so no second change starts
   * on top of one still under way. A friend has no such button.
   */
  isBusy: boolean
  /** Of the name of an address, or of the details of a bank account. Friends name themselves. */
  onEdit: () => void
}

export function DetailsHeader({ recipient, title, isBusy, onEdit }: DetailsHeaderProps) {
  const { t } = useTranslation()
  return (
    <View style={{ width: '100%', alignItems: 'center', gap: 12, paddingBottom: 8 }}>
      <RecipientIcon recipient={recipient} size={72} />
      <View style={{ width: '100%', alignItems: 'center', gap: 4 }}>
        <Text {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center" numberOfLines={2} role="heading">
          {title}
        </Text>
        {recipient.kind === 'friend' ? (
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center" numberOfLines={1}>
            {recipient.subtitle}
          </Text>
        ) : (
          <TapArea disabled={isBusy} onPress={onEdit} style={{ paddingVertical: 4, paddingHorizontal: 12, opacity: isBusy ? 0.4 : 1 }}>
            <Text {...typographyStyles.subheadlineMedium} color="$accentBlue" textAlign="center">
              {t(recipient.kind === 'bankAccount' ? 'send.recipientDetails.editDetails' : 'send.recipientDetails.changeName')}
            </Text>
          </TapArea>
        )}
      </View>
    </View>
  )
}
