import { shortenAddress, type SendRecipient } from '@/features/recipients'
import { getBankAccountHeaderTitle } from '@/features/recipients/bank'

export function recipientName(recipient: SendRecipient): string {
  if (recipient.kind === 'bankAccount') return getBankAccountHeaderTitle(recipient)
  // Until somebody names it, an address that was typed bears the words of the search.
  const isTyped = recipient.kind === 'cryptoWallet' && recipient.subtitle === recipient.address && !recipient.customName
  return isTyped ? shortenAddress(recipient.address) : recipient.title
}
