import { translate } from '@/i18n'
import { writeClipboard } from '@/platform/clipboard'
import { logLine } from '@/platform/log'
import { toast } from './brief-toast'

/** Says so once the text is there. A clipboard that refuses says nothing. */
export const copyText = (text: string): Promise<void> =>
  writeClipboard(text).then(
    () => void toast.show(translate('virtualAccount.toast.copied')),
    (error) => logLine('[ui] nothing was copied', error),
  )
