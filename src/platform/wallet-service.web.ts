/*
 * Plays the wallet service in the browser over HTTP, with one closure holding the load state,
 * token, user and wallets. Mounting the WebView starts a load, and requests made through `call`
 * wait until it is ready. Sign-ins and refreshes pass through `enter`, which stores the session
 * and tells the token, then the person, then the wallets; `leave` undoes all of it. Two counters
 * sort out late answers: `load` for calls of an earlier load, `departures` for those from before a
 * sign-out. The connection to the chain is made only when first used.
 */
import { useEffect } from 'react'
import type { Connection, VersionedTransaction } from '@solana/web3.js'
import { fromBase64, toBase64 } from './base64'
import { played } from './device.web'
import { eventSource } from './event-source'
import { exchangeHttp, isSuccess } from './http'
import { settings } from './settings'
import { loadSolana } from './solana'
import type * as phone from './wallet-service'
import { sponsorTransaction } from './wallet-service-rest'
import { readKeptSession, keepSession, type KeptSession } from './wallet-service-session.web'
import type { AuthenticatedUser, AuthEvents, LoadState, SdkEvents, Wallet, WalletEvents, WalletPasswordState } from './wallet-service-surface'

/** Answers may say that the person follows later than the token, or that the app's call shall never end. */
type Session = KeptSession & { userAfterMs?: number; ends?: boolean }

/**
 * An async function that returns this leaves its caller waiting for good, with neither a result
 * nor an error.
 */
const NEVER = new Promise<never>(() => {})
/**
 * `URL.hostname` keeps the brackets of an IPv6 address, so they belong in this list.
 */
const ON_THIS_MACHINE = ['localhost', '127.0.0.1', '[::1]']

const later = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

/**
 * Speaks to the sandbox in the manner of the service's SDK: calls wait until its web app has loaded, token, person
 * and wallets change by events of their own, and what the web app takes with it when it goes never ends.
 */
export const createWalletService: typeof phone.createWalletService = ({ environmentId, solanaNetwork }) => {
  const base = `${settings.authUrl}/sdk/${environmentId}`
  // Checked before anything is stored or asked, so a wrong setting stops the service from being
  // created.
  if (!ON_THIS_MACHINE.includes(new URL(base).hostname)) throw new Error('The browser build signs people in on this machine only')

  const sdkEvents = eventSource<SdkEvents>()
  const authEvents = eventSource<AuthEvents>()
  const walletEvents = eventSource<WalletEvents>()

  let loadState: LoadState = { status: 'loading' }
  let token: string | null = null
  let user: AuthenticatedUser | null = null
  /** Somebody whose token is here already. */
  let awaited: AuthenticatedUser | undefined
  let wallets: Wallet[] = []
  /** Counts the loads of the web app; calls of an earlier one are lost. */
  let load = 0
  // Names the code sent last. Verifying and resending both pass it on, so a newly sent code
  // replaces the one before.
  let pendingCode: string | undefined
  /** Counts the sign-outs; an answer from before one is nobody's. */
  let departures = 0

  const isLoaded = () => loadState.status === 'ready'

  function setLoadState(next: LoadState) {
    const before = isLoaded()
    loadState = next
    // Told only when readiness flips: going from "loading" to "failed" emits `loadStateChanged`
    // alone.
    if (isLoaded() !== before) sdkEvents.emit('loadedChanged', isLoaded())
    sdkEvents.emit('loadStateChanged', loadState)
  }

  function setToken(next: string | null) {
    // A refresh that brings the same token is not told as a change.
    if (next === token) return
    token = next
    authEvents.emit('tokenChanged', token)
  }

  // Unlike the token, a user is told even when it is the same person, since their fields may have
  // changed.
  function setUser(next: AuthenticatedUser | null) {
    user = next
    authEvents.emit('authenticatedUserChanged', user)
  }

  function setWallets(next: Wallet[]) {
    wallets = next
    walletEvents.emit('userWalletsChanged', wallets)
  }

  // A failed load does not reject this: the wait goes on until some later load succeeds.
  function waitForReady(): Promise<void> {
    if (isLoaded()) return Promise.resolve()
    return new Promise((resolve) => {
      const look = (loaded: boolean) => {
        if (!loaded) return
        sdkEvents.off('loadedChanged', look)
        resolve()
      }
      sdkEvents.on('loadedChanged', look)
    })
  }

  async function send(method: string, path: string, body?: unknown): Promise<unknown> {
    const { status, text } = await exchangeHttp(base + path, {
      method,
      headers: { 'Content-Type': 'application/json', ...(token && { Authorization: `Bearer ${token}` }) },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    // An empty body becomes null, so callers and the error below must allow for an answer without
    // fields.
    const answer = text ? (JSON.parse(text) as Record<string, unknown>) : null
    if (!isSuccess(status)) throw Object.assign(new Error(String(answer?.message ?? '')), { status, ...answer })
    return answer
  }

  async function call<T = unknown>(method: string, path: string, body?: unknown): Promise<T> {
    await waitForReady()
    // Read after the wait, because retries during it are no loss: nothing has been sent yet. From
    // here on a new load orphans the call.
    const during = load
    // A failure from an earlier load is swallowed as well, or callers would see errors from a web
    // app that is gone.
    const answer = await send(method, path, body).catch((failure: unknown) => (during === load ? Promise.reject(failure) : NEVER))
    if (during !== load) return NEVER
    // The answer may ask for a new load. This call is then lost with the old one, as any other
    // under way.
    if ((answer as { reload?: boolean } | null)?.reload) {
      void start()
      return NEVER
    }
    return answer as T
  }

  // Asks through `send`, since `call` would wait for the very readiness that is set here.
  async function start(): Promise<void> {
    const mine = (load += 1)
    setLoadState({ status: 'loading' })
    const answer = (await send('GET', '/load').catch((error: Error) => ({ status: 'failed', error }))) as LoadState & { userAfterMs?: number }
    // A newer load or an unmount has taken over. After two quick retries from load 1, the first
    // holds 2 while `load` is 3, so it leaves the state to the second.
    if (mine !== load) return
    if (answer.status === 'failed') return setLoadState({ status: 'failed', error: answer.error, phase: answer.phase })
    const kept = readKeptSession()
    // Entered before "ready" is told, so whoever waits for readiness finds the token already
    // there. The wallets' request waits in `call` until the next line lets it go.
    if (kept) enter({ ...kept, userAfterMs: answer.userAfterMs })
    setLoadState({ status: 'ready' })
  }

  function leave() {
    // Kept before the user is cleared, because `loggedOut` has to name who left.
    const gone = user
    // Raised before any listener runs, so answers still under way are already outdated.
    // `loggedOut` comes last, when token, user and wallets are all empty.
    departures += 1
    keepSession(null)
    awaited = undefined
    setToken(null)
    setUser(null)
    setWallets([])
    authEvents.emit('loggedOut', gone)
  }

  // As when the service ends a session by itself.
  played('walletService', { endSession: leave })

  function stop() {
    // Calls under way are lost and new ones wait for the next mount. Token and user stay.
    load += 1
    setLoadState({ status: 'loading' })
  }

  /** The token comes first, the person at once or later, the wallets when they have been fetched. */
  function enter({ token: next, user: person, userAfterMs }: Session) {
    keepSession({ token: next, user: person })
    setToken(next)
    if (awaited?.userId === person.userId) {
      // Newer fields go into the same object, so the timer already running still recognises it and
      // brings the person with their latest data.
      Object.assign(awaited, person)
    } else if (!userAfterMs || user?.userId === person.userId) {
      welcome(person)
    } else {
      // A fresh copy gives each wait an identity of its own. After a sign-out or another person's
      // sign-in `awaited` is something else, and the old timer does nothing.
      const guest = { ...person }
      awaited = guest
      void later(userAfterMs).then(() => awaited === guest && welcome(guest))
    }
  }

  function welcome(person: AuthenticatedUser) {
    // Compared before `setUser` overwrites the old user. A refresh of the same person then fetches
    // wallets only if there are none.
    const isSamePerson = user?.userId === person.userId
    awaited = undefined
    setUser(person)
    if (!isSamePerson || !wallets.length) void fetchWallets().catch(() => {})
  }

  async function fetchWallets() {
    // Wallets that arrive after a sign-out are dropped, or they would show up for nobody or for
    // the next person.
    const during = departures
    const next = await call<Wallet[]>('GET', '/wallets')
    if (during === departures) setWallets(next)
  }

  /** The session follows the call's own end, as when a provider's page has closed. */
  async function signIn(path: string, body?: unknown): Promise<void> {
    const session = await call<Session>('POST', path, body)
    if (session.ends === false) {
      enter(session)
      return NEVER
    }
    // A timer runs after pending promise steps, so the caller goes on first and sees the session
    // arrive afterwards. `verifyCode`, in contrast, enters it before it ends.
    void later(0).then(() => enter(session))
  }

  async function verifyCode(path: string, code: string): Promise<void> {
    enter(await call<Session>('POST', path, { pendingId: pendingCode, code }))
  }

  async function sendCode(path: string, to: unknown): Promise<void> {
    pendingCode = (await call<{ pendingId: string }>('POST', path, to)).pendingId
  }

  let hiding: Promise<unknown> | undefined
  // One object serves all the screens, and calls made while a request is open share it. Once that
  // has settled, the next `hide` asks again.
  const screen = { hide: () => (hiding ??= call('POST', '/screens/all/hide').finally(() => (hiding = undefined))) }

  return {
    sdk: {
      ...sdkEvents,
      // Getters read the closure's current values; plain properties would freeze what held when
      // the service was created.
      get loaded() {
        return isLoaded()
      },
      get error() {
        // Made anew on each read, so two reads of the same failure are not the same object.
        return loadState.error ? new Error(loadState.error.message) : null
      },
      get loadState() {
        return loadState
      },
      waitForReady,
      retry: start,
    },
    auth: {
      ...authEvents,
      get token() {
        return token
      },
      get authenticatedUser() {
        return user
      },
      email: {
        sendOTP: (email) => sendCode('/email/send', { email }),
        verifyOTP: (code) => verifyCode('/email/verify', code),
        resendOTP: () => call('POST', '/email/resend', { pendingId: pendingCode }),
      },
      sms: {
        sendOTP: (to) => sendCode('/sms/send', to),
        verifyOTP: (code) => verifyCode('/sms/verify', code),
        resendOTP: () => call('POST', '/sms/resend', { pendingId: pendingCode }),
      },
      social: { connect: (options) => signIn('/social', options) },
      passkey: { signIn: () => signIn('/passkeys/sign-in') },
      async refreshUser() {
        // Compared only inside the timer, so a sign-out during the request or just after it keeps
        // the old session from coming back.
        const during = departures
        const session = await call<Session>('POST', '/user/refresh')
        void later(0).then(() => during === departures && enter(session))
        // While the person is still due after their token, the caller gets null, in line with
        // `authenticatedUser`.
        return awaited ? null : session.user
      },
      async logout() {
        const during = departures
        // If this request fails, the error reaches the caller and the person stays signed in.
        await call('POST', '/logout')
        // Another sign-out may have finished meanwhile. Leaving again would put out whoever signed
        // in since.
        if (during === departures) leave()
      },
      async updateUser(fields) {
        // The next code to be sent again is the one for this change.
        pendingCode = undefined
        return call('PATCH', '/user', fields)
      },
      verifyUserUpdateOtp: (code) => call('POST', '/user/verify', { code }),
    },
    passkeys: {
      register: () => call('POST', '/passkeys'),
      get: () => call('GET', '/passkeys'),
      delete: ({ passkeyId }) => call('DELETE', `/passkeys/${encodeURIComponent(passkeyId)}`),
    },
    wallets: {
      ...walletEvents,
      get userWallets() {
        return wallets
      },
      embedded: {
        get hasWallet() {
          return wallets.length > 0
        },
        getWallet: () => call('GET', '/wallets/embedded'),
        async createWallet(options) {
          const wallet = await call('POST', '/wallets', options)
          // Awaited, so that `hasWallet` and `userWallets` know the new wallet when the caller
          // goes on.
          await fetchWallets()
          return wallet
        },
      },
      waas: {
        // The wallet's id is enough here; the account address among the options is not sent.
        getWalletRecoveryState: (id) => call<WalletPasswordState>('GET', `/wallets/${id}/state`),
        unlockWallet: (id, { password }) => call('POST', `/wallets/${id}/unlock`, { password }),
        updatePassword: (id, { existingPassword, newPassword }) => call('PUT', `/wallets/${id}/password`, { existing: existingPassword, new: newPassword }),
      },
    },
    solana: {
      getConnection: (commitment) => lazyConnection(solanaNetwork.rpcUrls[0] ?? '', commitment),
      getSigner: ({ wallet }) => ({
        async signTransaction(transaction) {
          // The transaction travels as base64 both ways, and the signed one comes back as a new
          // object.
          const given = toBase64(transaction.serialize())
          const signed = await call<{ transaction: string }>('POST', `/wallets/${wallet.id}/sign`, { transaction: given })
          const { VersionedTransaction } = await loadSolana()
          return VersionedTransaction.deserialize(fromBase64(signed.transaction)) as VersionedTransaction
        },
      }),
    },
    ui: {
      auth: screen,
      userProfile: screen,
      fundingOptions: screen,
      mfa: { manage: screen, chooseType: screen, qrCode: screen, otpVerification: screen, viewBackupCodes: screen, enterBackupCodes: screen },
    },
    reactNative: {
      WebView: function WebView() {
        // The empty dependency list ties one load to one mount; drawing the component again does
        // not restart it.
        useEffect(() => {
          void start()
          return stop
        }, [])
        return null
      },
    },
    rest: { sponsorTransaction },
  }
}

/** All that is asked of a connection are promises, so the library can wait for the first of them. */
function lazyConnection(address: string, commitment: Parameters<ReturnType<typeof phone.createWalletService>['solana']['getConnection']>[0]): Connection {
  // Kept as a promise, so calls that come while the library is still loading share one connection.
  let connection: Promise<Connection> | undefined
  const open = () => (connection ??= loadSolana().then(({ Connection }) => new Connection(address, commitment)))
  // Answered without the library. `then` must read as undefined: otherwise `await` on the proxy
  // would take it for a promise and call `then` as if it were a request.
  const known: Record<string | symbol, unknown> = { commitment, rpcEndpoint: address, then: undefined }
  return new Proxy({} as Connection, {
    // Any other name reads as an async function: `getBalance(key)` first waits for the connection,
    // then calls its `getBalance` with the same key.
    get: (_, name) =>
      name in known
        ? known[name]
        : async (...values: unknown[]) => {
            const real = (await open()) as unknown as Record<string | symbol, (...values: unknown[]) => unknown>
            // Called on the real connection, so its methods keep their `this`.
            return real[name]?.(...values)
          },
  })
}
