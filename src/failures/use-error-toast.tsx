/*
 * Keeps one toast's text and visibility as state, and returns them with the actions that change
 * them. An error is first checked for a prompt that was cancelled, then put into words and shown,
 * until the timer or `dismiss` hides it.
 */
import { useEffect, useMemo, useState } from 'react'
import { useTranslation } from '@/i18n'
import { CloseIcon } from '@/icons'
import { TOAST_DURATION_MS } from '@/ui/brief-toast'
import { colors } from '@/ui/tokens'
import { getDynamicErrorCode, type DynamicErrorCode } from '@/wallet/dynamic-error'
import { resolveDynamicErrorMessage } from './error-message'

const icon = <CloseIcon size={16} color={colors.text.primary} />
const CANCELLED: DynamicErrorCode[] = ['socialAuthCancelled', 'passkeyCancelled']

/** What an error toast shows. It stays silent when the person closed a prompt themselves. */
export function useDynamicErrorToast({ durationMs = TOAST_DURATION_MS }: { durationMs?: number } = {}) {
  const { t } = useTranslation()
  const [{ visible, message }, setToast] = useState({ visible: false, message: '' })

  // Only `visible` is switched off, so the text is still there while the toast goes away. The
  // cleanup drops the timer on unmount or an early dismissal.
  useEffect(() => {
    if (!visible) return
    const timer = setTimeout(() => setToast((toast) => ({ ...toast, visible: false })), durationMs)
    return () => clearTimeout(timer)
  }, [visible, durationMs])

  // The actions stay the same objects until `t` changes, so effects may depend on them.
  const actions = useMemo(() => {
    const showMessage = (text: string) => setToast({ visible: true, message: text })
    return {
      showMessage,
      showError: (error: unknown) => {
        if (!CANCELLED.includes(getDynamicErrorCode(error))) showMessage(resolveDynamicErrorMessage(error, t))
      },
      dismiss: () => setToast((toast) => ({ ...toast, visible: false })),
    }
  }, [t])

  return { visible, message, icon, tone: 'error' as const, ...actions }
}
