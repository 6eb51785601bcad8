/*
 * Shares an invitation that ends in the person's own pay link. The person comes through the query
 * cache, the link is built from the username, and without a link an error toast takes the place of
 * sharing.
 */
import { getMe, USER_ME_QUERY_KEY } from '@/api'
import { queryClient } from '@/api/query-client'
import { useDynamicErrorToast } from '@/failures'
import { useTranslation } from '@/i18n'
import { buildDepositQrLink } from '@/navigation/pay-links'
import { shareText } from '@/platform/shared-text'

async function ownPayLink(): Promise<string | undefined> {
  // Asks the backend only if the cache holds nobody yet.
  const me = await queryClient.ensureQueryData({ queryKey: USER_ME_QUERY_KEY, queryFn: getMe })
  return buildDepositQrLink(me.username ?? '')
}

/** Invites somebody by the person's own pay link. The caller draws a `Toast` with `toastProps`. */
export function useInviteShare() {
  const { t } = useTranslation()
  const { showMessage, visible, message, icon, tone } = useDynamicErrorToast()

  const share = async () => {
    // A failed request and a username that yields no link both end as a falsy link, and so in the
    // same toast.
    const link = await ownPayLink().catch(() => undefined)
    if (!link) return showMessage(t('send.recipient.empty.friends.inviteUnavailable'))
    await shareText(`${t('send.recipient.empty.friends.inviteMessage')} ${link}`)
  }
  return { share, toastProps: { visible, message, icon, tone } }
}
