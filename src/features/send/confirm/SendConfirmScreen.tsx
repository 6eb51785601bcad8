import { useState } from 'react'
import type { ReadPasscode } from '@/features/payments'
import type { SendFlow } from '@/features/recipients'
import { useGasConsent } from '@/features/swap'
import { CodedError } from '@/platform/coded-error'
import { resolveSendConfirmAmountLabel, useSendSessionStore, type SendAmountDraft } from '../session'
import { buildTransferTask, type TransferTask } from '../transfer'
import { SendConfirmation, type SendConfirmationProps } from './SendConfirmation'

type SendConfirmScreenProps = Omit<SendConfirmationProps, 'amountLabel' | 'task'> & {
  flow: SendFlow
  amountDraft: SendAmountDraft
  resolvePasscode: ReadPasscode
}

const unavailable: TransferTask = () => Promise.reject(new CodedError('card_transfer_unavailable'))

/** The last step of a send. */
export function SendConfirmScreen({ flow, amountDraft, resolvePasscode, ...confirmation }: SendConfirmScreenProps) {
  const consent = useGasConsent()
  // Both belong to the whole visit: the task knows what it has sent, and whoever sends all of a token no longer holds it.
  const [{ task, amountLabel }] = useState(() => {
    const { recipient } = confirmation
    const context = { flow, sendSource: useSendSessionStore.getState().sendSource, recipientKind: recipient.kind }
    return {
      task: buildTransferTask(recipient, amountDraft, context, resolvePasscode, consent.confirmUserPaysGas) ?? unavailable,
      amountLabel: resolveSendConfirmAmountLabel(flow, amountDraft, context),
    }
  })
  return (
    <>
      <SendConfirmation {...confirmation} task={task} amountLabel={amountLabel} />
      {consent.modal}
    </>
  )
}
