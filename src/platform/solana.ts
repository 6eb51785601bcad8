/**
 * The chain's libraries are large and loaded only when money moves. Take them from here: a second import of
 * them elsewhere would put them into what every start of the browser's app loads.
 */
export const loadSolana = () => import('./solana-library')

export type Solana = Awaited<ReturnType<typeof loadSolana>>
