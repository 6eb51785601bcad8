/** A pay link opens the search for whom to send to. */
export function rewritePayDeepLinkPath(path: string): string {
  const handle = /(?:^|\/)pay\/([^/?#]+)/.exec(path)?.[1]
  return handle ? `/send/search?q=${encodeURIComponent(handle)}` : path
}
