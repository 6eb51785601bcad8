/*
 * Messages come in as JSON through `hear`, are matched by type in `answers`, become requests in
 * `call`, and go back as an ack and then a resolve or reject under the caller's id. Changes of
 * state go out unasked through `store` and `tell`. The session belongs to walletPage and is shared
 * by each page it opens; the pending code and the knowledge of wallets belong to one page. Opening
 * runs `begin`, which restores a session before it says that the SDK is loaded.
 */
import type { Host, WebPage } from './phone/host'

type User = { userId: string }
type Session = { token: string; user: User }
type Message = { type: string; args: never[]; messageSessionId: string; doNotAck?: boolean }
type Signed = { walletId: string; encodedTransaction: { transaction: string } }

export type WalletPage = { open: Host['openPage'] }

/**
 * Plays the wallet service's page, to which the phone's SDK talks: it asks the sandbox what the browser's driver would ask,
 * and answers in the SDK's own messages. Its session outlives the app, as in the storage of a web view.
 */
export function walletPage({ serviceUrl, chain, onUnknown }: { serviceUrl: string; chain: object; onUnknown: (call: string) => void }): WalletPage {
  let session: Session | null = null

  async function call<Answer>(method: string, path: string, body?: unknown): Promise<Answer> {
    // The token is read at each call, so a new session counts from the next request on; without
    // one the header is left out.
    const headers = { 'content-type': 'application/json', ...(session && { authorization: `Bearer ${session.token}` }) }
    const response = await fetch(serviceUrl + path, { method, headers, body: JSON.stringify(body) })
    const text = await response.text()
    const answer = text ? JSON.parse(text) : null
    // The fields of the service's answer are laid over the error, so that its `code` survives up
    // to the reject in `hear`.
    if (!response.ok) throw Object.assign(new Error(answer?.message ?? ''), { status: response.status, ...answer })
    return answer as Answer
  }

  function open(...[, say, end]: Parameters<Host['openPage']>): WebPage {
    let said = 0
    let hasWallets = false
    let pendingId: string | undefined
    const tell = (type: string, ...args: unknown[]) => say(JSON.stringify({ type, args, origin: 'webview', messageSessionId: `page-${++said}`, doNotAck: true }))
    // Each key becomes a message of its own: `primary` in `wallets` goes out as
    // `wallets__primaryChanged`.
    const store = (name: string, values: object) => Object.entries(values).forEach(([key, value]) => tell(`${name}__${key}Changed`, value))

    async function showWallets() {
      const userWallets = await call<object[]>('GET', '/wallets')
      hasWallets = userWallets.length > 0
      store('wallets', { userWallets, primary: userWallets[0] ?? null })
      store('embeddedWallets', { hasWallet: hasWallets })
    }
    async function enter(next: Session): Promise<User> {
      // Read before the session is replaced, or every user would look like the same one. The
      // replacement in turn comes before showWallets, whose request needs the new token.
      const before = session?.user.userId
      session = next
      store('auth', { token: next.token, minifiedToken: next.token, authenticatedUser: next.user })
      if (before !== next.user.userId) tell('authSuccess', next.user)
      // Wallets are fetched for a new user, and again as long as none are known, so a refresh
      // makes up for a fetch that failed. Such a failure does not undo the login.
      if (before !== next.user.userId || !hasWallets) await showWallets().catch(() => {})
      return next.user
    }
    /** The call is answered first, and the app hears of its new session right after. */
    function enterSoon(next: Session): User {
      // The answer goes out in microtasks, which run before a timer does, so even a wait of 0 puts
      // the session's messages after it.
      setTimeout(() => void enter(next), 0)
      return next.user
    }
    const post = async (path: string, body?: unknown) => call<Session>('POST', path, body)

    const answers: Record<string, (...args: never[]) => unknown> = {
      async sendOTP({ destination, target }: { destination: string; target: unknown }) {
        const sent = await (destination === 'email'
          ? call<{ pendingId: string }>('POST', '/email/send', { email: target })
          : call<{ pendingId: string }>('POST', '/sms/send', target))
        // Both resending and verifying need this id. A later send replaces it, and a page opened
        // anew does not have it.
        pendingId = sent.pendingId
      },
      resendOTP: () => call('POST', '/email/resend', { pendingId }),
      // Here `enter` is awaited, so the app hears of the session and the wallets before its call
      // is answered.
      verifyOTP: async (code: string) => enter(await post('/email/verify', { pendingId, code })),
      signInWithPasskey: async () => enterSoon(await post('/passkeys/sign-in')),
      refreshUser: async () => enterSoon(await post('/user/refresh')),
      async logout() {
        await call('POST', '/logout')
        // The session goes only after the service has agreed: the request needs its token, and a
        // refusal leaves the user logged in. The user is kept aside for the last message.
        const user = session?.user
        session = null
        hasWallets = false
        store('auth', { token: null, minifiedToken: null, authenticatedUser: null })
        store('wallets', { userWallets: [], primary: null })
        tell('loggedOut', user)
      },
      updateUser: (fields: object) => call('PATCH', '/user', fields),
      registerPasskey: () => call('POST', '/passkeys'),
      getPasskeys: () => call('GET', '/passkeys'),
      getWallet: () => call('GET', '/wallets/embedded'),
      async createWallet(options: object) {
        const wallet = await call('POST', '/wallets', options)
        await showWallets()
        return wallet
      },
      waas_getWalletRecoveryState: (id: string) => call('GET', `/wallets/${id}/state`),
      waas_unlockWallet: (id: string, { password }: { password: string }) => call('POST', `/wallets/${id}/unlock`, { password }),
      waas_updatePassword: (id: string, { existingPassword, newPassword }: { existingPassword: string; newPassword: string }) =>
        call('PUT', `/wallets/${id}/password`, { existing: existingPassword, new: newPassword }),
      // The signed fields replace those of the same name, and the rest of encodedTransaction
      // returns as it came.
      solana_signTransaction: async ({ walletId, encodedTransaction }: Signed) => ({
        encodedTransaction: { ...encodedTransaction, ...(await call<object>('POST', `/wallets/${walletId}/sign`, { transaction: encodedTransaction.transaction })) },
      }),
    }

    async function hear(message: string) {
      const { type, args, messageSessionId, doNotAck } = JSON.parse(message) as Message
      // These are the app's replies to messages of this page, not calls; answering them would
      // report them as unknown.
      if (/__(ack|resolve|reject)$/.test(type)) return
      const reply = (end: string, ...values: unknown[]) => say(JSON.stringify({ type: `${type}__${end}`, args: values, origin: 'webview', messageSessionId }))
      if (!doNotAck) reply('ack')
      const answer = answers[type]
      // Some only ask the page to show or hide something.
      if (!answer) return /^(hide|open)/.test(type) || onUnknown(type)
      try {
        reply('resolve', await answer(...args))
      } catch (error) {
        const { message, name, code, status } = error as Error & { code?: string; status?: number }
        reply('reject', { __isSerializedError: true, message, name, code, status })
      }
    }

    async function begin() {
      const { status, error } = await call<{ status: string; error: Error }>('GET', '/load')
      if (status === 'failed') return end(error.message)
      end()
      store('networks', { solana: [chain] })
      const kept = session
      // Emptied so that `enter` takes the kept user for a new one. Otherwise the ids would match,
      // and the restarted app would get no authSuccess.
      session = null
      // A session that the service has ended is none.
      if (kept) await enter(kept).catch(() => {})
      // Comes last, so that an app waiting for it already knows the user.
      tell('sdk__loadedChanged', true)
    }
    void begin()
    return { hear: (message) => void hear(message) }
  }
  return { open }
}
