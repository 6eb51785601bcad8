import { translate } from '@/i18n'
import { toast } from '@/ui/brief-toast'
import { resolveDynamicErrorMessage } from './error-message'

/** Says what went wrong, also after the page that asked has gone. */
export const showError = (error: unknown): void => void toast.show(resolveDynamicErrorMessage(error, translate), { tone: 'error', restart: true })
