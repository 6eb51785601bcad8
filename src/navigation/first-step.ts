import { useNavigationContainerRef } from 'expo-router'
import { useLayoutEffect } from 'react'
import { onBackRequest } from '@/platform/back-request'
import { dynamicClient } from '@/wallet'

type Stack = { index?: number; routes: readonly { name: string; state?: Stack }[] }

const isSignInPage = (page?: { name: string }) => page !== undefined && ['index', 'sign-in', 'verify-code'].includes(page.name)

/** Nobody is sent to these. Opened by their address they have the welcome page beneath them, which leads on. */
const BESIDE_THE_STEPS = ['country-of-residence', 'date-of-birth', 'home-address', 'phone-number', 'link-email', 'plans']

/** Whether the page in front is the first step after a sign-in. From beneath it, everybody is sent here again. */
export function isFirstStep({ routes, index = routes.length - 1 }: Stack): boolean {
  const page = routes[index]
  if (!page || isSignInPage(page) || BESIDE_THE_STEPS.includes(page.name)) return false
  return Boolean(dynamicClient.auth.token) && isSignInPage(routes[index - 1])
}

function stackInFront(stack: Stack): Stack {
  const inner = stack.routes[stack.index ?? stack.routes.length - 1]?.state
  return inner ? stackInFront(inner) : stack
}

/** A phone's back button and the browser's leave the first step where it is. */
export function useStayOnFirstStep(): void {
  const container = useNavigationContainerRef()
  // Before the pages' own listeners, which are asked first then.
  useLayoutEffect(() => onBackRequest(() => isFirstStep(stackInFront(container.getRootState()))), [container])
}
