import { useMutation } from '@tanstack/react-query'
import { useIsFocused, useRouter } from 'expo-router'
import { useState } from 'react'
import { updateMe, USER_ME_QUERY_KEY, useMe, usePortfolio, type UserMe } from '@/api'
import { keepAnswer } from '@/api/keep-answer'
import { lateWrite } from '@/api/query-client'
import { shouldShowCardTopUpHint, useCards } from '@/features/cards'
import { addFundsAddress, useCardSendRecipients } from '@/features/send'
import { useSheetOpenStore } from '@/ui'

const seen = { isCardTopUpShow: false }

/** Remembers at once that the hint was seen. If the backend misses it, the hint comes back with the next record. */
const useSeenHint = () =>
  useMutation({
    mutationFn: () => updateMe({ featureFlags: seen }),
    onMutate: () => {
      const write = lateWrite()
      write<UserMe>(USER_ME_QUERY_KEY, (me) => me && { ...me, featureFlags: { ...me.featureFlags, ...seen } })
      return write
    },
    onSuccess: (me, _, write) => keepAnswer(me, write),
  }).mutate

/** Opens once there is money to move to the card and nothing else is open. From then on only the person closes it. */
export function useTopUpHint() {
  const router = useRouter()
  const card = useCards()[0]
  const { data: me } = useMe()
  const { data: portfolio } = usePortfolio()
  const focused = useIsFocused()
  const otherSheetsOpen = useSheetOpenStore(({ count }) => count > 0)
  const recipients = useCardSendRecipients()
  const rememberSeen = useSeenHint()
  const [open, setOpen] = useState(false)

  const isCardTopUpShow = me?.featureFlags?.isCardTopUpShow
  const facts = { isCardTopUpShow, focused, hasCard: card !== undefined, otherSheetsOpen, mainBalanceUsd: portfolio?.totalMarketValueUsd }
  if (!open && shouldShowCardTopUpHint(facts)) setOpen(true)

  const close = () => {
    setOpen(false)
    if (isCardTopUpShow) rememberSeen()
  }
  const topUp = () => {
    close()
    if (card) router.push(addFundsAddress(card.id, recipients))
  }
  // A page in front of home has the screen, and its Back, to itself.
  return { open: open && focused, onOpenChange: (next: boolean) => !next && close(), onLater: close, onTopUp: topUp }
}
