import { useSessionSkipStore } from './session-skips'

/** "ulvera://" and "/" alike: the app's bare address. */
export function isSchemeRoot(url: string): boolean {
  const path = url.replace(/^[a-z][a-z\d+.-]*:\/\//i, '').replace(/[?#].*$/s, '')
  return path === '' || path === '/'
}

/** A provider's page comes back to the bare address, and the person to the screen that they left. */
export function rewriteAuthReturnPath(path: string): string {
  const { authInProgress, signUpIntent } = useSessionSkipStore.getState()
  if (!authInProgress || !isSchemeRoot(path)) return path
  return signUpIntent ? '/sign-in?intent=signup' : '/sign-in'
}
