import { openAddress } from '@/platform/links-out'
import { logLine } from '@/platform/log'
import { settings } from '@/platform/settings'

export const SUPPORT_EMAIL = settings.supportEmail

/** A new mail to support, in the browser where the phone has no app for mail. */
export async function openSupportMail(transactionId?: string): Promise<void> {
  const subject = transactionId ? `Ulvera transaction ${transactionId}` : 'Ulvera support'
  try {
    await openAddress(`mailto:${SUPPORT_EMAIL}?subject=${encodeURIComponent(subject)}`)
  } catch (error) {
    logLine('[support] no mailto handler, opening web composer', error)
    await openAddress(`${settings.webMailUrl}?${new URLSearchParams({ view: 'cm', to: SUPPORT_EMAIL, su: subject })}`)
  }
}
