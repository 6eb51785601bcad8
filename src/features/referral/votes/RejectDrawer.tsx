import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { BottomDrawer, Button, InputField } from '@/ui'
import { Consequence } from './Consequence'
import { partiesOf, REJECT_DRAWER_KEYS } from './drawer-texts'
import { useLastTarget } from './last-target'
import type { AdminVoteItem } from './vote-items'
import { ButtonPair } from './VoteCard'

const REJECT_REASON_MAX_LENGTH = 2000

type RejectDrawerProps = {
  target: AdminVoteItem | null
  reason: string
  error: string | null
  isVoting: boolean
  onReasonChange: (reason: string) => void
  onClose: () => void
  onConfirm: () => void
}

export function RejectDrawer({ target, reason, error, isVoting, onReasonChange, onClose, onConfirm }: RejectDrawerProps) {
  const { t } = useTranslation()
  const shown = useLastTarget(target)
  const texts = REJECT_DRAWER_KEYS[shown?.kind ?? 'payout']
  return (
    <BottomDrawer fitContent avoidKeyboard open={target !== null} onOpenChange={onClose} title={t(texts.title)}>
      <View style={{ gap: 20 }}>
        <Consequence>{t(texts.subtitle, partiesOf(shown))}</Consequence>
        <InputField
          autoFocus
          label={t('referral.admin.rejectDrawer.reasonLabel')}
          placeholder={t(texts.placeholder)}
          maxLength={REJECT_REASON_MAX_LENGTH}
          value={reason}
          error={error ?? undefined}
          onChangeText={onReasonChange}
        />
        <ButtonPair
          left={
            <Button fullWidth variant="secondary" onPress={onClose}>
              {t('referral.admin.rejectDrawer.cancel')}
            </Button>
          }
          right={
            <Button fullWidth loading={isVoting} onPress={onConfirm}>
              {t('referral.admin.reject')}
            </Button>
          }
        />
      </View>
    </BottomDrawer>
  )
}
