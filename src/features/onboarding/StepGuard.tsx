import { useFocusEffect, useRouter } from 'expo-router'
import { useCallback, useEffect, useState, type ReactNode } from 'react'
import { logWarning } from '@/platform/log'
import { useMayChoosePasscode } from '@/session'
import { isJustFound, mayOpen, needsPasscodeRight } from './due-step'

/** Open to everybody, also to somebody whom nobody knows yet. */
const OPEN_PAGES = ['index', 'sign-in', 'verify-code', 'plans']

/** Asks when a page of the signed-out side opens, and not again: a step that is just being saved is no longer due. */
export const StepGuard = ({ page, children }: { page: string; children: ReactNode }) =>
  OPEN_PAGES.includes(page) ? children : <GuardedPage path={`/${page}`}>{children}</GuardedPage>

function GuardedPage({ path, children }: { path: string; children: ReactNode }) {
  const router = useRouter()
  const [isOpen, setOpen] = useState(() => isJustFound(path))

  // The first page leads on, or ends the session and shows that it does.
  const isOver = !useMayChoosePasscode() && needsPasscodeRight(path)
  useFocusEffect(useCallback(() => (isOver ? router.dismissTo('/(auth)') : undefined), [isOver, router]))

  useEffect(() => {
    if (isOpen || isOver) return
    let isCurrent = true
    mayOpen(path)
      .catch((error) => logWarning('[onb] nobody knows whether the page may open', error))
      .then((may) => {
        if (!isCurrent) return
        if (may) setOpen(true)
        else router.dismissTo('/(auth)')
      })
    return () => void (isCurrent = false)
  }, [isOpen, isOver, path, router])

  return isOpen ? children : null
}
