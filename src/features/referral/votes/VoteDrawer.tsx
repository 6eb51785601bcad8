import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { VoteDecision } from '@/api'
import { useTranslation } from '@/i18n'
import { BottomDrawer, Button, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { ButtonPair } from './VoteCard'

type VoteDrawerProps = {
  decision: VoteDecision
  open: boolean
  title: string
  /** What the vote leads to. The drawer's own subtitle ends after two lines, and this must be read whole. */
  consequence: string
  confirmLabel: string
  isVoting: boolean
  onClose: () => void
  onConfirm: () => void
  /** What else it takes. */
  children?: ReactNode
}

/** The last question before a vote counts. */
export function VoteDrawer({ decision, open, title, consequence, confirmLabel, isVoting, onClose, onConfirm, children }: VoteDrawerProps) {
  const { t } = useTranslation()
  return (
    <BottomDrawer fitContent avoidKeyboard open={open} onOpenChange={onClose} title={title}>
      <View style={{ gap: 20 }}>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
          {consequence}
        </Text>
        {children}
        <ButtonPair
          left={
            <Button fullWidth variant="secondary" onPress={onClose}>
              {t(`referral.admin.${decision}Drawer.cancel`)}
            </Button>
          }
          right={
            <Button fullWidth loading={isVoting} onPress={onConfirm}>
              {confirmLabel}
            </Button>
          }
        />
      </View>
    </BottomDrawer>
  )
}
