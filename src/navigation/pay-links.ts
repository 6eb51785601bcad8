import { settings } from '@/platform/settings'

/** Scheme and host of the app's own pages. */
export const WEB_ORIGIN = settings.webOrigin

const hostOf = (origin: string) =>
  origin
    .replace(/^https?:\/\//i, '')
    .split('/')[0]!
    .toLowerCase()

/** The address at which anybody can pay the person with this tag. Nothing for what cannot be a tag. */
export function buildDepositQrLink(tag: string): string | undefined {
  const handle = tag.trim().replace(/^@+/, '')
  return /^\w+$/.test(handle) ? `${WEB_ORIGIN}/pay/${handle}` : undefined
}

/** The tag in a scanned pay link of this app, and of no other. */
export function parseDepositQrLink(text: string): string | undefined {
  const [, host, handle] = /^https?:\/\/([^/]+)\/pay\/([^/?#\s]+)/i.exec(text.trim()) ?? []
  if (!host || !handle || host.toLowerCase() !== hostOf(WEB_ORIGIN)) return undefined
  try {
    return decodeURIComponent(handle)
  } catch {
    return handle
  }
}

/** A pay link opens the search for whom to send to. */
export function rewritePayDeepLinkPath(path: string): string {
  const handle = /(?:^|\/)pay\/([^/?#]+)/.exec(path)?.[1]
  return handle ? `/send/search?q=${encodeURIComponent(handle)}` : path
}
