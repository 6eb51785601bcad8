/*
 * Puts a referral code on the clipboard and confirms it with a toast below Android API level 33. A
 * failed write is logged instead of thrown.
 */
import { translate } from '@/i18n'
import { androidApiLevel } from '@/platform/api-level'
import { writeClipboard } from '@/platform/clipboard'
import { logLine } from '@/platform/log'
import { toast } from '@/ui'

/** From here on Android itself tells what has been copied. */
const TELLS_OF_COPIES = 33

export async function copyReferralCode(code: string): Promise<void> {
  try {
    await writeClipboard(code)
  } catch (error) {
    return logLine('[referral] the code was not copied', error)
  }
  // Reached only after a successful write: the catch above returns first. Level 32 gets the toast,
  // level 33 does not.
  if (androidApiLevel() < TELLS_OF_COPIES) toast.show(translate('referral.partner.codeCopied'))
}
