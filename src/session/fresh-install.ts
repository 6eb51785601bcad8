import { createEmptyFile, fileExists } from '@/platform/document-directory'
import { logLine, logWarning } from '@/platform/log'

const MARKER = 'install-marker'
/** Shows that files can be kept here. Without the marker every start would wipe. */
const BEGUN = 'install-begun'

let handled: Promise<void> | undefined

/** The secure storage may outlive the app: what it holds at the first start belongs to an earlier installation. */
export function wipePasscodeOnFreshInstall(wipe: () => Promise<void>): Promise<void> {
  handled ??= look(wipe)
  return handled
}

/** A wipe that is cut off begins again with the next start. */
async function look(wipe: () => Promise<void>): Promise<void> {
  try {
    if (await fileExists(MARKER)) return
    if (!(await fileExists(BEGUN))) await createEmptyFile(BEGUN)
  } catch (error) {
    logWarning('[fresh-install] marker unavailable, skipping wipe', error)
    return
  }
  logLine('[fresh-install] no marker — wiping passcode keychain items')
  await wipe().catch((error) => logWarning('[fresh-install] wipe failed', error))
  await createEmptyFile(MARKER).catch((error) => logWarning('[fresh-install] marker not created', error))
}
