import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { BottomDrawer, Button } from '@/ui'
import { useReferralMoney } from '../summary/use-referral-money'
import { Consequence } from './Consequence'
import { APPROVE_DRAWER_KEYS, partiesOf } from './drawer-texts'
import { useLastTarget } from './last-target'
import type { AdminVoteItem } from './vote-items'
import { ButtonPair } from './VoteCard'

type ApproveDrawerProps = { target: AdminVoteItem | null; isVoting: boolean; onClose: () => void; onConfirm: () => void }

export function ApproveDrawer({ target, isVoting, onClose, onConfirm }: ApproveDrawerProps) {
  const { t } = useTranslation()
  const money = useReferralMoney()
  const shown = useLastTarget(target)
  const texts = APPROVE_DRAWER_KEYS[shown?.kind ?? 'payout']
  const amount = shown ? money(shown.amount, shown.currency).trim() : ''
  return (
    <BottomDrawer fitContent open={target !== null} onOpenChange={onClose} title={t(texts.title)}>
      <View style={{ gap: 20 }}>
        <Consequence>{t(texts.subtitle, { amount, ...partiesOf(shown) })}</Consequence>
        <ButtonPair
          left={
            <Button fullWidth variant="secondary" onPress={onClose}>
              {t('referral.admin.approveDrawer.cancel')}
            </Button>
          }
          right={
            <Button fullWidth loading={isVoting} onPress={onConfirm}>
              {t(texts.confirm)}
            </Button>
          }
        />
      </View>
    </BottomDrawer>
  )
}
