/*
 * Tells a user how a card stands after a block or unblock that did not go through plainly.
 * `BlockAlert` finds one finished entry of this user in the shared store, and `CardAsItIs` words
 * it by the card's present state in the list. Closing either removes the entry or, in doubt, marks
 * it to be shown again later.
 */
import { useEffect } from 'react'
import { useCardsQuery, useUpdatingCards } from '@/api'
import { inWords } from '@/failures'
import { useTranslation } from '@/i18n'
import { AlertModal } from '@/ui'
import { useLastGiven } from '@/ui/hooks'
import { useAuthenticatedUser } from '@/wallet'
import { useCard } from '../use-cards'
import { endBlock, forgetBlock, useUnreadBlocks, type UnreadBlock } from './unread-blocks'

/** A card looks blocked as soon as its owner asks for it. If that fails they read what it really is, wherever they are by then. */
export function BlockAlert() {
  const userId = useAuthenticatedUser()?.userId
  const { isError } = useCardsQuery()
  const updating = useUpdatingCards()
  const isInDoubt = (cardId: string) => isError || updating.includes(cardId)
  // An entry closed in doubt is passed over only while the doubt lasts. Closed while the list has
  // failed, it matches again once the list is read and the card has no update running.
  const unread = useUnreadBlocks(({ blocks }) => blocks.find((one) => one.end && one.userId === userId && !(one.end.wasReadInDoubt && isInDoubt(one.cardId))))
  const block = useLastGiven(unread)
  return block && <CardAsItIs key={block.cardId} block={block} isUnread={block === unread} isInDoubt={isInDoubt(block.cardId)} />
}

function CardAsItIs({ block, isUnread, isInDoubt }: { block: UnreadBlock; isUnread: boolean; isInDoubt: boolean }) {
  const { t } = useTranslation()
  const { isSuccess } = useCardsQuery()
  const { card } = useCard(block.cardId)

  // Closed since.
  const isGone = isUnread && isSuccess && !card
  // `find` above takes the first match, so an entry whose card is gone would draw nothing and hold
  // back those behind it.
  useEffect(() => {
    if (isGone) forgetBlock(block)
  }, [isGone, block])

  if (!card) return null
  const state = isInDoubt ? 'unknown' : card.locked ? 'blocked' : 'notBlocked'
  const isAsAsked = !isInDoubt && card.locked === block.locked
  const close = () => (isInDoubt ? endBlock(block, { ...block.end, wasReadInDoubt: true }) : forgetBlock(block))
  return (
    <AlertModal
      open={isUnread}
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
