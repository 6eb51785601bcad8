import { useNavigationContainerRef, useRouter } from 'expo-router'
import { CommonActions } from 'expo-router/react-navigation'
import { useCallback, useRef } from 'react'
import { isInFront, nextClosing } from './closing-pages'
import { pagesChanged } from './pages-changed'

/**
 * Gives `leaveFlow(target)`, which closes all steps in front and opens the target, so that Back finds none of them.
 * A target that is open beneath the steps comes to the front as it was left. Any other one opens with home beneath.
 */
export function useLeaveFlow(): (target: string) => Promise<void> {
  const router = useRouter()
  const container = useNavigationContainerRef()
  const isLeaving = useRef(false)

  return useCallback(
    async (target) => {
      if (isLeaving.current) return
      isLeaving.current = true
      for (let stack = nextClosing(container.getRootState(), target); stack; stack = nextClosing(container.getRootState(), target)) {
        const changed = pagesChanged(container)
        container.dispatch({ ...CommonActions.reset(stack), target: stack.key })
        await changed
      }
      if (!isInFront(container.getRootState(), target)) router.replace(target)
      isLeaving.current = false
    },
    [router, container],
  )
}
