const SHOWN = 3

/** The latest of both, by the texts of their times. At equal times the wallet's come first. */
export const newest = <Movement extends { at: string }>(ofWallet: readonly Movement[], ofCard: readonly Movement[]): Movement[] =>
  [...ofWallet, ...ofCard].sort((a, b) => (a.at === b.at ? 0 : a.at < b.at ? 1 : -1)).slice(0, SHOWN)
