type LinkHandling = {
  /** Gives the address that a link really opens. */
  rewrite: (link: { path: string; initial: boolean }) => string
  open: (path: string) => void
}

/** On phones the router hears of links itself. */
export const followLinks =
  (_handling: LinkHandling): (() => void) =>
  () => {}
