import type { SendRecipient } from '@/features/recipients'
import { getBankAccountHeaderTitle } from '@/features/recipients/bank'

export const recipientName = (recipient: SendRecipient): string =>
  recipient.kind === 'bankAccount' ? getBankAccountHeaderTitle(recipient) : recipient.title
