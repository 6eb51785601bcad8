/*
 * Runs an endorsement from the first read to its single ending. begin fetches the endorsement or
 * requests it, accept sends the ticked agreements, closePage asks what the provider's page has
 * changed, and look polls during the review. Their results pass through change, which writes the
 * ref first and then the state, and endorsementPhase derives the phase from that state. An
 * approved answer ends the course wherever it arrives. Once it has ended or the screen is gone,
 * change drops whatever still comes in.
 */
import { useIsFocused } from 'expo-router'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ApiError, getKycEndorsement, kycEndorsementQueryKey, requestKycEndorsement, submitKycAgreement, type KycEndorsement } from '@/api'
import { queryClient } from '@/api/query-client'
import { showError } from '@/failures'
import { useOnceInFront } from '@/navigation/use-once-in-front'
import { lostAfter } from '@/platform/http'
import { KYC_READ_TAKES_MS } from '../rhythm'
import { endorsementPhase, needsPage, openAgreements, type EndorsementState } from './phase'

const REVIEW_POLL_MS = 2000

type Ending = 'done' | 'back'
type State = EndorsementState & { ticked: readonly string[]; isAccepting: boolean; isClosing: boolean; ending: Ending | null }

const START: State = { endorsement: null, isUnread: false, accepted: [], isWaiting: false, ticked: [], isAccepting: false, isClosing: false, ending: null }

/** Not what lies below the key: a new link would throw people out of the page that is open. */
const renewExactly = (code: string) => queryClient.invalidateQueries({ queryKey: kycEndorsementQueryKey(code), exact: true })

/**
 * Only a 404 means that nobody has asked for this endorsement yet. Other failures go on to the
 * caller, so a broken connection does not send a request.
 */
async function findOrRequest(code: string): Promise<KycEndorsement> {
  try {
    return await getKycEndorsement(code)
  } catch (error) {
    if (error instanceof ApiError && error.status === 404) return requestKycEndorsement(code)
    throw error
  }
}

/** How an endorsement is come by. It ends once, and what is answered later changes nothing. */
export function useEndorsementCourse(code: string, ends: Record<Ending, () => void>) {
  const [shown, draw] = useState(START)
  // Work under way reads what has changed since it began.
  const now = useRef(shown)
  // Kept apart from the ending, because a screen that goes away has not chosen 'done' or 'back'
  // and must call neither.
  const isGone = useRef(false)
  const hasEnded = () => isGone.current || now.current.ending !== null
  const change = (part: Partial<State>) => {
    if (hasEnded()) return
    // The ref is written before React draws, so a second press in the same tick already sees
    // isAccepting or isClosing.
    now.current = { ...now.current, ...part }
    draw(now.current)
  }
  const end = (ending: Ending) => change({ ending })
  // end only records the ending. The caller's function is run from here, through useOnceInFront.
  useOnceInFront(shown.ending !== null, () => shown.ending && ends[shown.ending]())

  /** Gives whether that was the end of it. */
  const endIfApproved = ({ approved }: KycEndorsement): boolean => {
    // Also true for an unapproved answer that comes too late, so callers can simply stop on true.
    if (!approved) return hasEnded()
    if (hasEnded()) return true
    void renewExactly(code)
    end('done')
    return true
  }

  const begin = async () => {
    change({ isUnread: false })
    try {
      const endorsement = await findOrRequest(code)
      if (!endIfApproved(endorsement)) change({ endorsement })
    } catch {
      change({ isUnread: true })
    }
  }

  const beginOnce = useEffectEvent(begin)
  useEffect(() => {
    // The cleanup of an earlier run leaves this true. Without the reset a second run of the effect
    // would have its changes dropped.
    isGone.current = false
    void beginOnce()
    return () => {
      isGone.current = true
      void renewExactly(code)
    }
  }, [code])

  const agreements = openAgreements(shown.endorsement, shown.accepted)
  const accept = async () => {
    const { endorsement, accepted, ticked, isAccepting } = now.current
    const open = openAgreements(endorsement, accepted).map(({ documentSetId }) => documentSetId)
    // The ticks are checked again here, against the ref, since the disabled button reflects only
    // the last render.
    if (isAccepting || !endorsement || !open.every((id) => ticked.includes(id))) return
    change({ isAccepting: true })
    const { submissionId } = endorsement
    // allSettled keeps the acceptances that worked when another is refused. Without a submissionId
    // nothing is sent, and the read below may bring one.
    const answers = submissionId ? await Promise.allSettled(open.map((id) => submitKycAgreement(id, submissionId))) : []
    // Their rows go together with the news, or a page might open for a moment that is no longer needed.
    const outcome = { accepted: [...accepted, ...open.filter((_, place) => answers[place]?.status === 'fulfilled')], isAccepting: false }
    try {
      const next = await getKycEndorsement(code)
      if (endIfApproved(next)) return
      // If 'a' is accepted and 'b' refused, accepted gains 'a', the ticks are emptied, and 'b' is
      // left open and unticked. When nothing was sent, the ticks stay.
      change({ ...outcome, endorsement: next, ...(submissionId && { ticked: [] }) })
      const refusal = answers.find((answer) => answer.status === 'rejected')
      if (refusal) showError(refusal.reason)
    } catch (error) {
      if (!hasEnded()) showError(error)
      change(outcome)
    }
  }

  const closePage = async () => {
    if (now.current.isClosing || hasEnded()) return
    change({ isClosing: true })
    try {
      // lostAfter limits the wait, so a read without an answer ends in the catch below and the
      // person reaches the review.
      const endorsement = await lostAfter(KYC_READ_TAKES_MS, getKycEndorsement(code))
      if (endIfApproved(endorsement)) return
      void renewExactly(code)
      const isSettled = endorsement.status === 'processing_error' || openAgreements(endorsement, now.current.accepted).length > 0
      // Requirements remain but no agreement is open, so the page was left unfinished and the
      // person goes back. With no requirements left, isWaiting leads to the review.
      if (!isSettled && endorsement.requirements?.length) return end('back')
      change({ endorsement, isWaiting: !isSettled, isClosing: false })
    } catch (error) {
      if (!hasEnded()) showError(error)
      change({ isWaiting: true, isClosing: false })
    }
  }

  const phase = endorsementPhase(shown)
  const look = useEffectEvent(async () => {
    // A failed read counts as no news and shows no error, since the next tick asks again.
    const endorsement = await getKycEndorsement(code).catch(() => null)
    if (!endorsement || endIfApproved(endorsement)) return
    const isNews = endorsement.status === 'processing_error' || openAgreements(endorsement, now.current.accepted).length > 0 || needsPage(endorsement)
    // Clearing isWaiting lets the phase follow the endorsement again. Without it the review would
    // stay up although there is more to do.
    if (isNews) change({ endorsement, isWaiting: false })
  })
  const isInFront = useIsFocused()
  const isWatching = phase === 'review' && isInFront
  useEffect(() => {
    if (!isWatching) return
    let isLooking = false
    const timer = setInterval(() => {
      // Skips a tick while a read is still under way, so slow answers don't pile up.
      if (isLooking) return
      isLooking = true
      void look().finally(() => (isLooking = false))
    }, REVIEW_POLL_MS)
    return () => clearInterval(timer)
  }, [isWatching])

  return {
    phase,
    begin: () => void begin(),
    agreements,
    isTicked: (id: string) => shown.ticked.includes(id),
    toggle: (id: string) => {
      const { ticked } = now.current
      change({ ticked: ticked.includes(id) ? ticked.filter((other) => other !== id) : [...ticked, id] })
    },
    accept: () => void accept(),
    isAccepting: shown.isAccepting,
    isComplete: agreements.every(({ documentSetId }) => shown.ticked.includes(documentSetId)),
    closePage: () => void closePage(),
    isClosing: shown.isClosing,
    hasEnded,
    end,
  }
}
