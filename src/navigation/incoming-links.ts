import { rewriteAuthReturnPath } from '@/session/auth-return-path'
import { rewritePayDeepLinkPath } from './pay-links'

/** Every address that the system hands to the app comes through here before the router sees it. */
export function redirectSystemPath({ path }: { path: string; initial: boolean }): string {
  try {
    return rewriteAuthReturnPath(rewritePayDeepLinkPath(path))
  } catch {
    return path
  }
}
