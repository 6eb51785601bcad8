/*
 * Reads the card agreements, keeps what people tick, and sends the acceptance. The ticks live here
 * and lie over what the server says was accepted, so a new reading does not undo them. Sending
 * goes through useKycStep, which holds the loading state and the error of the request. One
 * `problem` covers both kinds of failure, that of sending before that of reading.
 */
import { useMemo, useState } from 'react'
import { useAcceptCardAgreements, useCardAgreementsQuery, useLastingFailure, type CardAgreements } from '@/api'
import { useTranslation } from '@/i18n'
import { describeKycError } from '../../error-text'
import { useKycStep } from '../../use-kyc-step'
import { allTicked, isTicked, toggled, type Ticks } from './ticked'

type Document = CardAgreements['documents'][number]

/** The documents that people accept before they get a card. Null while they are not known. */
export function useAgreements(onAccepted: () => void) {
  const { t } = useTranslation()
  const query = useCardAgreementsQuery()
  const { data, error } = useLastingFailure('agreements', query)
  const { mutateAsync: accept } = useAcceptCardAgreements()
  const step = useKycStep()
  const [ticks, setTicks] = useState<Ticks>({})
  // Offline a new try fails at once. A second alert would cover the way back for ever.
  const [isToldOfFailure, setToldOfFailure] = useState(false)
  // A failure counts only while there is no list. Once one is known, it stays in use even if a
  // later reading fails.
  const isUnread = !data && error !== null
  const failure = useMemo(() => error && describeKycError(error, t('kyc.common.errorTitle')), [error, t])

  const documents = data?.documents ?? null
  // `every` is true for an empty list, so the length is asked first. Without that, nothing to
  // accept would count as all accepted.
  const isComplete = !!documents?.length && documents.every((document) => isTicked(ticks, document))
  return {
    documents,
    isUnread,
    isReading: query.isFetching,
    read: () => void query.refetch(),
    isTicked: (document: Document) => isTicked(ticks, document),
    // Built on the latest ticks, not on those of this draw, so that two quick taps both count.
    toggle: (document: Document) => setTicks((now) => toggled(now, document)),
    tickAll: () => documents && setTicks(allTicked(documents)),
    isComplete,
    isAccepting: step.loading,
    accept: () => {
      // Keeps a request from going out without a list or with a box still open, whatever the
      // button allows.
      if (!data || !isComplete) return
      // The whole list goes, including what was accepted earlier, with the versions that were on
      // show.
      const all = data.documents.map(({ code, version }) => ({ code, version }))
      void step.submit(() => accept({ programme: data.programme, documents: all }), onAccepted)
    },
    problem: step.error ?? (isUnread && !isToldOfFailure ? failure : null),
    dismissProblem: () => {
      // The two failures end differently: that of a request is cleared, while that of a reading is
      // marked as told and stays quiet from then on.
      if (step.error) step.dismissError()
      else setToldOfFailure(true)
      // Read again in both cases. If a document has a new version by now, it has no tick yet and
      // has to be accepted anew.
      void query.refetch()
    },
  }
}
