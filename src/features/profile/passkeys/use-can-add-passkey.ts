import { useEffect, useMemo, useState } from 'react'
import { useTranslation, type TextKey } from '@/i18n'
import { hasPasskeyOnDevice, isPasskeySupported, useAuthenticatedUser } from '@/wallet'
import { usePasskeys } from './use-passkeys'

type Facts = {
  isSupported: boolean
  /** Nothing while the list is unknown. */
  count?: number
  /** Whether this device holds one of the person's passkeys; nothing while that is unknown. */
  isHolder?: boolean
}

export function addingRule({ isSupported, count, isHolder }: Facts): { canAdd: boolean; blockedBy?: TextKey } {
  if (!isSupported) return { canAdd: false, blockedBy: 'profile.backupAccess.addBlockedUnsupported' }
  if (count === 0) return { canAdd: true }
  if (count === undefined || isHolder === undefined) return { canAdd: false }
  return isHolder ? { canAdd: false, blockedBy: 'profile.backupAccess.addBlockedThisDevice' } : { canAdd: true }
}

export function useCanAddPasskey(): { canAdd: boolean; blockedReason?: string } {
  const { t } = useTranslation()
  const { passkeys, isLoading } = usePasskeys()
  const [isSupported] = useState(isPasskeySupported)
  const isHolder = useIsHolder(passkeys)
  const { canAdd, blockedBy } = addingRule({ isSupported, count: isLoading ? undefined : passkeys.length, isHolder })
  return { canAdd, blockedReason: blockedBy && t(blockedBy) }
}

/** Asked anew with each change of the list, since adding and removing both change the answer. */
function useIsHolder(passkeys: unknown): boolean | undefined {
  const userId = useAuthenticatedUser()?.userId ?? ''
  const question = useMemo(() => ({ userId, passkeys }), [userId, passkeys])
  const [answer, setAnswer] = useState<{ to: object; isHolder: boolean }>()
  useEffect(() => {
    let isLate = false
    void hasPasskeyOnDevice(question.userId).then((isHolder) => isLate || setAnswer({ to: question, isHolder }))
    return () => void (isLate = true)
  }, [question])
  return answer?.to === question ? answer.isHolder : undefined
}
