/*
 * Draws the row that starts a mail to support about one movement. A rejected `openSupportMail`
 * ends in the log, so a press leaves no unhandled rejection, and the person sees no error from
 * here.
 */
import { useTranslation } from '@/i18n'
import { SupportIcon } from '@/icons'
import { openSupportMail } from '@/navigation/support-mail'
import { logLine } from '@/platform/log'
import { ActionRow } from '../ActionRow'

/** Writes to support about the movement with this id. */
export function SupportRow({ id }: { id: string }) {
  const { t } = useTranslation()
  return (
    <ActionRow
      icon={<SupportIcon size={20} />}
      title={t('activity.details.support')}
      subtitle={t('activity.details.supportSubtitle')}
      onPress={() => void openSupportMail(id).catch((error) => logLine('[activity] nothing opens the address', error))}
    />
  )
}
