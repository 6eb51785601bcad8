import { useEffect, useState } from 'react'
import { useCardsQuery } from '@/api'
import { inWords } from '@/failures'
import { useTranslation } from '@/i18n'
import { AlertModal } from '@/ui'
import { useLastGiven } from '@/ui/hooks'
import { useAuthenticatedUser } from '@/wallet'
import { useCard } from '../use-cards'
import { forgetBlock, useUnreadBlocks, type UnreadBlock } from './unread-blocks'

/** A card looks blocked as soon as its owner asks for it. If that fails they read what it really is, wherever they are by then. */
export function BlockAlert() {
  const userId = useAuthenticatedUser()?.userId
  const unread = useUnreadBlocks(({ blocks }) => blocks.find((one) => one.end && one.userId === userId))
  const block = useLastGiven(unread)
  return block && <CardAsItIs key={block.cardId} block={block} isUnread={block === unread} />
}

function CardAsItIs({ block, isUnread }: { block: UnreadBlock; isUnread: boolean }) {
  const { t } = useTranslation()
  const { isError, isSuccess } = useCardsQuery()
  const { card } = useCard(block.cardId)
  const [readInDoubt, setReadInDoubt] = useState<UnreadBlock>()

  // Closed since.
  const isGone = isUnread && isSuccess && !card
  useEffect(() => {
    if (isGone) forgetBlock(block)
  }, [isGone, block])

  if (!card) return null
  const state = isError ? 'unknown' : card.locked ? 'blocked' : 'notBlocked'
  const isAsAsked = !isError && card.locked === block.locked
  const close = () => (isError ? setReadInDoubt(block) : forgetBlock(block))
  return (
    <AlertModal
      open={isUnread && !(isError && readInDoubt === block)}
      onOpenChange={close}
      dismissible={false}
      comesByItself
      tone={isAsAsked ? 'success' : 'warning'}
      heading={t(`cards.blockState.${state}`, { lastFour: card.last4 })}
      body={!isAsAsked && block.end?.why ? inWords(block.end.why, t) : undefined}
      primary={{ label: t('cards.closeCard.okay'), onPress: close }}
    />
  )
}
