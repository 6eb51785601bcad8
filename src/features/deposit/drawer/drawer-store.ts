import { personalStore } from '@/session'

/** Whether one of the two currencies comes in, or a token. */
export type DepositRouteKind = 'fiat' | 'crypto'

export type DepositDrawerStep =
  | { kind: 'asset' }
  | { kind: 'method'; holdingId: string; routeKind: DepositRouteKind }
  /** `fiatId` is a currency in lower case. */
  | { kind: 'chooseAccount'; fiatId: string }
  /** `resumeEndorsement` is what the person has just completed. */
  | { kind: 'activateAccount'; fiatId: string; resumeEndorsement?: { schema: string | null; code: string } }
  | { kind: 'accountDetails'; fiatId: string; accountId: string }
  | { kind: 'qr' }
  /** `assetId` is the symbol of the token, in lower case. */
  | { kind: 'cryptoAddress'; assetId: string }

type DepositDrawerState = {
  open: boolean
  /** The last one is on screen. */
  steps: readonly DepositDrawerStep[]
  /** The address that the person asked for, while the alert before it stands. */
  privacyNote: { assetId: string } | null
  /** Of the step on top, by name. */
  choices: Readonly<Record<string, unknown>>
}

export const useDepositDrawerStore = personalStore<DepositDrawerState>('deposit drawer', { open: false, steps: [], privacyNote: null, choices: {} })

const { setState } = useDepositDrawerStore

export const openDepositDrawer = (step: DepositDrawerStep = { kind: 'asset' }): void => setState({ open: true, steps: [step], privacyNote: null, choices: {} })

export const pushDepositDrawerStep = (step: DepositDrawerStep): void => setState(({ steps }) => ({ steps: [...steps, step], choices: {} }))

/** Back on the only step closes the drawer. */
export const popDepositDrawerStep = (): void => setState(({ steps }) => (steps.length > 1 ? { steps: steps.slice(0, -1), choices: {} } : { open: false }))

/** The steps stay, since the sheet still shows the last one while it slides away. */
export const closeDepositDrawer = (): void => setState({ open: false, privacyNote: null })

export const showDepositPrivacyNote = (assetId: string): void => setState({ privacyNote: { assetId } })

export const dismissDepositPrivacyNote = (): void => setState({ privacyNote: null })
