import { useFocusEffect, useRouter } from 'expo-router'
import { useCallback, useState, type ReactNode } from 'react'
import { factsNow, mayOpen, useMayChoosePasscode } from '@/session'

/** Asks when a page of the signed-out side opens, and not again: a step that is just being saved is no longer due. */
export function StepGuard({ page, children }: { page: string; children: ReactNode }) {
  const router = useRouter()
  const [facts] = useState(() => factsNow())
  // Only a long absence closes a page under its reader.
  const mayChoosePasscode = useMayChoosePasscode()
  const isOpen = mayOpen(`/${page}`, facts && { ...facts, mayChoosePasscode })
  // The first page leads on, or ends the session and shows that it does.
  useFocusEffect(useCallback(() => (isOpen ? undefined : router.dismissTo('/(auth)')), [isOpen, router]))
  return isOpen ? children : null
}
