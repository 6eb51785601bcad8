import { useNavigationContainerRef } from 'expo-router'
import { useLayoutEffect } from 'react'
import { onBackRequest } from '@/platform/back-request'
import { isStep } from '@/session'
import { dynamicClient } from '@/wallet'

type Stack = { index?: number; routes: readonly { name: string; state?: Stack }[] }

const isSignInPage = (page?: { name: string }) => page !== undefined && ['index', 'sign-in', 'verify-code'].includes(page.name)

/** Whether the page in front is the first step after a sign-in. From beneath it, everybody is sent here again. */
export const isFirstStep = ({ routes, index = routes.length - 1 }: Stack): boolean =>
  isStep(`/${routes[index]?.name}`) && isSignInPage(routes[index - 1]) && Boolean(dynamicClient.auth.token)

export function stackInFront(stack: Stack): Stack {
  const inner = stack.routes[stack.index ?? stack.routes.length - 1]?.state
  return inner ? stackInFront(inner) : stack
}

/** A phone's back button and the browser's leave the first step where it is. */
export function useStayOnFirstStep(): void {
  const container = useNavigationContainerRef()
  // Before the pages' own listeners, which are asked first then.
  useLayoutEffect(() => onBackRequest(() => isFirstStep(stackInFront(container.getRootState()))), [container])
}
