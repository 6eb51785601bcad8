/**
 * Stands in for `@dynamic-labs/assert-package-version`: the newest Solana extension is older than its sister packages,
 * and their check would report that as an error from every phone.
 */
export const assertPackageVersion = () => {}
