import { SignedOutError } from '@/api/client/api-error'
import { translate } from '@/i18n'
import { toast } from '@/ui/brief-toast'
import { resolveDynamicErrorMessage } from './error-message'

/** Says what went wrong, also after the page that asked has gone, but not after the person has. */
export function showError(error: unknown): void {
  if (!(error instanceof SignedOutError)) toast.show(resolveDynamicErrorMessage(error, translate), { tone: 'error', restart: true })
}
