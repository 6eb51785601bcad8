import { use, useMemo } from 'react'
import { useDueKycApproved, useKycEndorsement, type VirtualAccount } from '@/api'
import { useTranslation } from '@/i18n'
import { PageInFront } from '@/ui'
import { defaultSettlementToken } from '../../account-opening/default-settlement-token'
import { useAccountOpening, type NeededEndorsement } from '../../account-opening/use-account-opening'
import { useBankRecords } from '../../account-opening/use-bank-records'
import { useStepChoice } from '../../drawer/use-step-choice'
import { activationOf, type Activation } from './activation'

export type ActivationHost = {
  /** In upper case. */
  currency: string
  onAccountReady?: (account: VirtualAccount) => void
  /** The account has to wait for an approval that the person can ask for. */
  onStartEndorsement: (needed: NeededEndorsement) => void
  /** What they have just been through. */
  resumeEndorsement?: { schema: string | null; code: string }
}

type ActivationState = { is: 'loading' } | { is: 'failed'; error: unknown; retry: () => Promise<unknown> } | { is: 'ready'; activation: Activation }

export function useActivation({ currency, onAccountReady, onStartEndorsement, resumeEndorsement }: ActivationHost) {
  const { t } = useTranslation()
  const [chosenTab, chooseTab] = useStepChoice<number | null>('tab', null)
  const [selection, select] = useStepChoice<{ schema: string; token: string } | null>('settlement', null)
  const [endorsement, setEndorsement] = useStepChoice<NeededEndorsement | null>(
    'endorsement',
    resumeEndorsement?.schema ? { schema: resumeEndorsement.schema, code: resumeEndorsement.code } : null,
  )
  const endorsedSchema = useEndorsedSchema(endorsement)

  const { channels, accounts, error, isLoading, retry } = useBankRecords()
  const activation = useMemo(
    () => channels && accounts && activationOf({ channels, accounts, currency }, chosenTab, endorsedSchema),
    [channels, accounts, currency, chosenTab, endorsedSchema],
  )
  const state: ActivationState = activation ? { is: 'ready', activation } : isLoading ? { is: 'loading' } : { is: 'failed', error, retry }

  /** What the settlement drawer asks about: it is open exactly while there is something to ask. */
  const token = defaultSettlementToken(currency)
  const approvedSchema = activation?.approvedSchema ?? null
  const request = selection ?? (approvedSchema === null ? null : { schema: approvedSchema, token })
  const forget = () => {
    select(null)
    setEndorsement(null)
  }
  const { open, isOpening, errorToast } = useAccountOpening({
    onOpened: (account) => {
      forget()
      onAccountReady?.(account)
    },
    onEndorsementNeeded: (needed) => {
      forget()
      onStartEndorsement(needed)
    },
  })

  const confirm = () => {
    const corridor = activation?.corridors.find(({ schema }) => schema === request?.schema)
    const channel = corridor?.channels.find(({ canOpenNew }) => canOpenNew !== false)
    // It stays, even if the account turns up while its answer is lost.
    select(request)
    if (request && channel) open({ currencyIn: channel.currency.toUpperCase(), schemaIn: request.schema, currencyOut: request.token })
    else errorToast.showMessage(t('virtualAccount.details.error.loadFailed'))
  }

  return {
    state,
    chooseTab,
    /** Asks into which currency an account of this kind shall settle. */
    ask: (schema: string) => {
      setEndorsement(null)
      select({ schema, token })
    },
    settlement: {
      open: request !== null,
      onOpenChange: () => !isOpening && forget(),
      value: request?.token ?? token,
      onValueChange: (next: string) => request && select({ schema: request.schema, token: next }),
      schema: request?.schema,
      onConfirm: confirm,
      confirming: isOpening,
      errorToast,
    },
  }
}

/** Watched only while the page around the drawer is in front, and the person has passed the check that comes first. */
function useEndorsedSchema(endorsement: NeededEndorsement | null): string | null {
  const isInFront = use(PageInFront)
  const { approved } = useDueKycApproved(endorsement !== null)
  const { data } = useKycEndorsement(endorsement?.code, approved && isInFront)
  return endorsement && isInFront && data?.approved ? endorsement.schema : null
}
