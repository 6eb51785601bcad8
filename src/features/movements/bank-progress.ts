/*
 * Turns the status of a payout into the list of steps shown on its way to the bank. Finished
 * payouts, good or bad, have a fixed list; one under way gets a current step, and its last step
 * carries an estimate chosen from the receipt's schema and rail. The functions keep no state, and
 * the caller passes in the translation.
 */
import type { FiatReceipt, TransactionHistoryItem } from '@/api'
import type { TextKey, TranslateFn } from '@/i18n'

/** One step of a payout's way to the bank. */
export type StatusStep = {
  /**
   * Names the step, not its text: the 'started' step is labelled with the 'pending' text. No list
   * holds a key twice, so it can serve as a render key.
   */
  key: 'started' | 'approved' | 'sending' | 'complete' | 'failed' | 'canceled' | 'refunded'
  label: string
  when: string
  state: 'done' | 'current' | 'future' | 'failed'
}

type StepText = 'pending' | 'processing' | 'sendingToBank' | 'completed' | 'failed' | 'canceled' | 'refundedTo'

/**
 * In lower case, because the rail is lowered before it is looked up.
 */
const WIRES = ['wire', 'fedwire', 'wire_us', 'domestic_wire']
const ESTIMATES = new Map([
  ['bank_sepa', 'sepa'],
  ['bank_uk', 'uk'],
  ['bank_us', 'usAch'],
  ['bank_swift', 'swift'],
] as const)

export function corridorEstimateKey(receipt: Pick<FiatReceipt, 'schema' | 'rail'> | undefined): TextKey {
  const { schema = '', rail } = receipt ?? {}
  // Only American transfers split by rail: 'FedWire' gives 'usWire', while 'ach' or no rail falls
  // back to the map's 'usAch'. Without a receipt the schema is empty, and the answer is
  // 'bankDefault'.
  const isWire = schema === 'bank_us' && WIRES.includes(rail?.toLowerCase() ?? '')
  return `activity.details.estimate.${isWire ? 'usWire' : (ESTIMATES.get(schema as 'bank_sepa') ?? 'bankDefault')}`
}

export function buildStatusSteps(
  { status, token }: Pick<TransactionHistoryItem, 'status' | 'token'>,
  receipt: FiatReceipt | undefined,
  startedAt: string,
  t: TranslateFn,
): StatusStep[] {
  const step = (key: StatusStep['key'], label: StepText, state: StatusStep['state'] = 'done', when = '-'): StatusStep => ({
    key,
    label: t(`activity.details.steps.${label}`, { currency: token }),
    when,
    state,
  })
  const started = step('started', 'pending', 'done', startedAt)
  if (status === 'failed') return [started, step('approved', 'processing'), step('failed', 'failed', 'failed')]
  if (status === 'refunded') return [started, step('canceled', 'canceled', 'failed'), step('refunded', 'refundedTo')]
  if (status === 'completed') return [started, step('approved', 'processing'), step('sending', 'sendingToBank'), step('complete', 'completed')]

  const now = t('activity.details.stepTime.inProgress')
  // Whatever is left and is not 'processing' is treated as pending, an unknown status included:
  // approval is then the current step, and sending is still ahead.
  const isApproved = status === 'processing'
  return [
    started,
    isApproved ? step('approved', 'processing') : step('approved', 'processing', 'current', now),
    isApproved ? step('sending', 'sendingToBank', 'current', now) : step('sending', 'sendingToBank', 'future'),
    step('complete', 'completed', 'future', t(corridorEstimateKey(receipt))),
  ]
}
