import { useTranslation } from '@/i18n'
import { cardTopUpHint } from '@/platform/clip-files'
import { LoopingClip } from '@/platform/LoopingClip'
import { AlertModal } from '@/ui'
import { useLayoutWidth } from '@/ui/layout'

type CardTopUpHintModalProps = {
  open: boolean
  /** Called with false when the person closes the sheet without an answer. */
  onOpenChange: (open: boolean) => void
  onTopUp: () => void
  onLater: () => void
}

export function CardTopUpHintModal({ open, onOpenChange, onTopUp, onLater }: CardTopUpHintModalProps) {
  const { t } = useTranslation()
  return (
    <AlertModal
      open={open}
      onOpenChange={onOpenChange}
      icon={<Clip isPlaying={open} />}
      heading={t('cards.topUpHint.title')}
      body={t('cards.topUpHint.body')}
      primary={{ label: t('cards.topUpHint.confirm'), onPress: onTopUp }}
      secondary={{ label: t('cards.topUpHint.later'), onPress: onLater }}
    />
  )
}

/** They need their room first, which leaves little for the clip on a short phone. */
const WORDS_AND_BUTTONS = 480

function Clip({ isPlaying }: { isPlaying: boolean }) {
  const maxHeight = Math.max(0, useLayoutWidth().height - WORDS_AND_BUTTONS)
  return <LoopingClip source={cardTopUpHint} isPlaying={isPlaying} fit="contain" style={{ width: '100%', aspectRatio: 323 / 241, maxHeight }} />
}
