/*
 * Asks whether a card is really to be closed, and offers a gentler way out where there is one.
 * Locking and closing both go through `run`, which waits for the answer, notes a success in `done`
 * and then has the parent shut the question. `done` opens a second dialog that tells what
 * happened. As it appears after `onClose`, the parent must keep this component mounted while
 * `open` is false.
 */
import { useState } from 'react'
import { useCancelCard } from '@/api'
import { showError } from '@/failures'
import { useTranslation } from '@/i18n'
import { CardIcon, LockIcon, TrashIcon } from '@/icons'
import { AlertModal, SHEET_ICON_INNER_SIZE, SheetIconBadge } from '@/ui'
import { useLastGiven } from '@/ui/hooks'
import { colors } from '@/ui/tokens'
import { useBlockCard } from '../block/use-block-card'
import type { CardModel } from '../card-model'

type CloseCardSheetsProps = {
  card: CardModel
  /** What would be out of reach without this card. */
  lastMoney?: string
  open: boolean
  onClose: () => void
  onRemoveFunds: () => void
  /** The card is closed, and the person has read so. */
  onDone: () => void
}

type Action = 'lock' | 'close'

/** Closing is for good, so the last money comes off first, and a card that is in use can be locked instead. */
export function CloseCardSheets({ card: { id, last4, locked }, lastMoney, open, onClose, onRemoveFunds, onDone }: CloseCardSheetsProps) {
  const { t } = useTranslation()
  const { mutateAsync: cancel, isPending: isClosing } = useCancelCard()
  const { setLocked, isPending: isLocking } = useBlockCard()
  const [done, setDone] = useState<Action>()
  // Holds the wording while the second dialog closes, when `done` is already undefined.
  const told = useLastGiven(done)

  // One action at a time: a press on either button is ignored while the other is under way. An
  // answer that is not truthy shows no success, and a failure shows its error; the question shuts
  // in all three cases. Nothing is thrown, so the buttons need not wait for the promise.
  const run = async (action: Action) => {
    if (isClosing || isLocking) return
    try {
      const isDone = action === 'lock' ? await setLocked(id, true) : await cancel(id)
      if (isDone) setDone(action)
    } catch (error) {
      showError(error)
    }
    onClose()
  }
  const close = {
    label: t('cards.closeCard.close'),
    variant: 'destructive',
    icon: <TrashIcon size={20} color={colors.accent.red} />,
    loading: isClosing,
    onPress: () => void run('close'),
  } as const
  const lock = {
    label: t('cards.closeCard.lock'),
    variant: 'secondary',
    icon: <LockIcon size={20} />,
    loading: isLocking,
    onPress: () => void run('lock'),
  } as const
  const removeFunds = {
    label: t('cards.removeFunds'),
    // Shuts the question first, so that it does not stay open over the page that follows.
    onPress: () => {
      onClose()
      onRemoveFunds()
    },
  }
  // Money comes before the lock: a locked card with money behind it gets the text about the money.
  const body = lastMoney
    ? t('cards.closeCard.confirmBodyWithMoney', { amount: lastMoney })
    : t(locked ? 'cards.closeCard.confirmBodyLocked' : 'cards.closeCard.confirmBody', { lastFour: last4 })
  // With money, removing it is the main button and closing the second. Without money, an unlocked
  // card offers the lock in its place. A locked card has nothing gentler left, so closing becomes
  // the only button.
  const gentler = lastMoney ? removeFunds : locked ? undefined : lock

  return (
    <>
      <AlertModal
        open={open}
        onOpenChange={onClose}
        onClose={onClose}
        icon={
          <SheetIconBadge backgroundColor={colors.surface.pressed}>
            <CardIcon size={SHEET_ICON_INNER_SIZE} />
          </SheetIconBadge>
        }
        heading={t('cards.closeCard.confirmTitle')}
        body={body}
        primary={gentler ?? close}
        secondary={gentler && close}
      />
      <AlertModal
        open={done !== undefined}
        onOpenChange={() => setDone(undefined)}
        tone="success"
        heading={t('cards.closeCard.successTitle')}
        body={t(told === 'lock' ? 'cards.closeCard.successLocked' : 'cards.closeCard.successClosed')}
        primary={{
          label: t('cards.closeCard.okay'),
          // `done` is still the value from this render, so clearing it first does not spoil the
          // comparison. After a lock the person stays where they are.
          onPress: () => {
            setDone(undefined)
            if (done === 'close') onDone()
          },
        }}
      />
    </>
  )
}
