/*
 * Draws one person who can be added, with icon, two lines of text and a button at the end. The row
 * holds no state: the parent starts the request in `onAdd` and reports through `isBusy` while it
 * runs.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { RecipientIcon } from '../avatar'
import type { FriendRecipient } from '../recipient'

type FriendToAddRowProps = { friend: FriendRecipient; isBusy: boolean; onAdd: () => void }

export function FriendToAddRow({ friend, isBusy, onAdd }: FriendToAddRowProps) {
  const { t } = useTranslation()
  // `minWidth: 0` lets the texts shrink, so a long title is cut to one line, while `flexShrink: 0`
  // keeps the button at its full width.
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, height: 64, paddingHorizontal: 12 }}>
      <RecipientIcon recipient={friend} />
      <View style={{ flex: 1, minWidth: 0, gap: 2 }}>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
          {friend.title}
        </Text>
        <Text {...typographyStyles.footnoteRegular} color="$textTertiary" numberOfLines={1}>
          {friend.subtitle}
        </Text>
      </View>
      <View style={{ flexShrink: 0 }}>
        <Button size="xs" loading={isBusy} onPress={onAdd}>
          {t('send.addFriend.add')}
        </Button>
      </View>
    </View>
  )
}
