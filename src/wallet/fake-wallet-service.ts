/*
 * Plays the wallet service in tests, with its state held in this module and no network. The
 * setters write `state` first and then emit the matching event, so a listener that reads the
 * service back finds the new value. Most calls are mocks that resolve to undefined, and a test
 * replaces the answers it needs.
 */
import { vi } from 'vitest'
import { eventSource } from '@/platform/event-source'
import type { AuthenticatedUser, AuthEvents, LoadState, SdkEvents, Wallet, WalletEvents, WalletService } from '@/platform/wallet-service-surface'

/**
 * The service for tests, empty and loaded:
 *
 *     vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
 *
 * `service` moves it and counts its calls.
 */
const sdk = eventSource<SdkEvents>()
const auth = eventSource<AuthEvents>()
const wallets = eventSource<WalletEvents>()

const state = {
  loadState: { status: 'ready' } as LoadState,
  token: null as string | null,
  user: null as AuthenticatedUser | null,
  wallets: [] as Wallet[],
}

/**
 * The `never` lets one mock fit whatever type a call returns, though it resolves to undefined.
 * Each use makes a new mock, so calls are counted apart.
 */
const answersNothing = () => vi.fn(async (): Promise<never> => undefined as never)
/**
 * One object for all the screens below, so its `hide` counts their calls together.
 */
const screen = { hide: answersNothing() }

export const service = {
  sdk: {
    ...sdk,
    get loaded() {
      return state.loadState.status === 'ready'
    },
    get error() {
      return state.loadState.error ? new Error(state.loadState.error.message) : null
    },
    get loadState() {
      return state.loadState
    },
    waitForReady: vi.fn(() => new Promise<void>((resolve) => sdk.on('loadedChanged', (loaded) => loaded && resolve()))),
    retry: answersNothing(),
  },
  auth: {
    ...auth,
    get token() {
      return state.token
    },
    get authenticatedUser() {
      return state.user
    },
    email: { sendOTP: answersNothing(), verifyOTP: answersNothing(), resendOTP: answersNothing() },
    sms: { sendOTP: answersNothing(), verifyOTP: answersNothing(), resendOTP: answersNothing() },
    social: { connect: answersNothing() },
    passkey: { signIn: answersNothing() },
    refreshUser: vi.fn(async () => state.user),
    logout: vi.fn(async () => {}),
    updateUser: answersNothing(),
    verifyUserUpdateOtp: answersNothing(),
  },
  passkeys: { register: answersNothing(), get: answersNothing(), delete: answersNothing() },
  wallets: {
    ...wallets,
    get userWallets() {
      return state.wallets
    },
    embedded: {
      get hasWallet() {
        return state.wallets.length > 0
      },
      getWallet: answersNothing(),
      createWallet: answersNothing(),
    },
    waas: { getWalletRecoveryState: answersNothing(), unlockWallet: answersNothing(), updatePassword: answersNothing() },
  },
  solana: { getConnection: vi.fn(), getSigner: vi.fn() },
  ui: {
    auth: screen,
    userProfile: screen,
    fundingOptions: screen,
    mfa: { manage: screen, chooseType: screen, qrCode: screen, otpVerification: screen, viewBackupCodes: screen, enterBackupCodes: screen },
  },
  reactNative: { WebView: () => null },
  rest: { sponsorTransaction: answersNothing() },

  // `loadedChanged` goes out first, and also when its value is the same as before.
  setLoadState(next: LoadState) {
    state.loadState = next
    sdk.emit('loadedChanged', next.status === 'ready')
    sdk.emit('loadStateChanged', next)
  },
  setToken(token: string | null) {
    state.token = token
    auth.emit('tokenChanged', token)
  },
  setUser(user: AuthenticatedUser | null) {
    state.user = user
    auth.emit('authenticatedUserChanged', user)
  },
  setWallets(next: Wallet[]) {
    state.wallets = next
    wallets.emit('userWalletsChanged', next)
  },
  signOut() {
    // Kept aside because the person is cleared before 'loggedOut' goes out, and that event carries
    // who has left.
    const gone = state.user
    service.setToken(null)
    service.setUser(null)
    auth.emit('loggedOut', gone)
  },
}

/**
 * Hands the same object to each caller, so the client and the test share one state.
 */
export const createWalletService = (): WalletService => service
