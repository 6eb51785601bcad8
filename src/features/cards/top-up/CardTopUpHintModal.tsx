import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect } from 'react'
import { useTranslation } from '@/i18n'
import { AlertModal } from '@/ui'
import { useLayoutWidth } from '@/ui/layout'
import clip from '../../../../assets/video/card-top-up-hint.mp4'

export type CardTopUpHintModalProps = {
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

/** Lives only while the sheet is there: nobody keeps a player for a hint that shows once. */
function Clip({ isPlaying }: { isPlaying: boolean }) {
  const player = useVideoPlayer(clip, (fresh) => {
    fresh.loop = true
    fresh.muted = true
  })
  useEffect(() => {
    if (isPlaying) player.replay()
    // A browser reports it as an error when a clip is paused before it has begun.
    else if (player.currentTime > 0) player.pause()
  }, [player, isPlaying])
  const maxHeight = Math.max(0, useLayoutWidth().height - WORDS_AND_BUTTONS)
  return <VideoView player={player} nativeControls={false} contentFit="contain" playsInline style={{ width: '100%', aspectRatio: 323 / 241, maxHeight }} />
}
