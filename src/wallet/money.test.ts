// @vitest-environment jsdom
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { startWorld, type RealWorld } from '@/testing/real-world'

let world: RealWorld
let wallet: Awaited<ReturnType<typeof loadWallet>>
let api: typeof import('@/api/users') & typeof import('@/api/transfers')

/**
 * These imports run only when called, and beforeAll calls this after startWorld has resolved.
 * Turning them into static imports would load the modules before the world is there.
 */
const loadWallet = async () => ({
  ...(await import('./client')),
  ...(await import('./sign-in')),
  ...(await import('./embedded-wallet')),
  ...(await import('./wallet-unlock')),
  ...(await import('./managed-password')),
  ...(await import('./sign-prepared')),
  ...(await import('./sign-transfer')),
  ...(await import('./signed-in-user')),
  ...(await import('./user-updates')),
})

/**
 * Matches by the end of the path and ignores the method, so '/wallets' finds both the listing and
 * the creation of wallets.
 */
const requests = (path: string) => world.requestLog().filter((request) => request.path.endsWith(path))

beforeAll(async () => {
  world = await startWorld(5300)
  wallet = await loadWallet()
  api = { ...(await import('@/api/users')), ...(await import('@/api/transfers')) }
})
afterAll(() => world.close())

beforeEach(() => world.begin())

/**
 * The second argument replaces the usual opening of the wallet, for tests that look at that very
 * step.
 */
const signIn = (person: string, openWallet: () => Promise<unknown> = () => wallet.ensureEmbeddedWallet()) => world.signIn(person, openWallet)

type Sending = { to: { username: string } | { solanaAddress: string }; amount: string; token: string; units: bigint; memo?: string }

/**
 * Stops short of submitting, so that a test can submit the same signed bytes twice or under
 * another transfer's id. The sum comes in twice, as text for the service and as base units for the
 * signature, and both must agree.
 */
async function sign({ to, amount, token, units, memo }: Sending) {
  const recipient = await api.resolveRecipient(to)
  const prepared = await api.prepareTransfer({ ...recipient, amount, token, memo })
  const serializedTransaction = await wallet.signTransferTransaction({ prepared, amountBaseUnits: units, passcode: '123456', onchainMemo: memo })
  return { transferId: prepared.transferId, serializedTransaction }
}

const send = async (sending: Sending) => api.submitTransfer(await sign(sending))

/**
 * USDC has six decimals, so 5 is 5 × 1,000,000 base units.
 */
const toBob = { to: { username: 'bob_2' }, amount: '5', token: 'USDC', units: 5_000_000n }

test('a friend gets USDC, and the service pays the fee', async () => {
  await signIn('ada')
  const { signature } = await send({ ...toBob, to: { username: 'hana' } })
  expect(await world.holdings('hana')).toEqual({ USDC: '5' })
  // Ada began with 1250.5 USDC and 2 SOL. The untouched SOL shows that the fee did not come from
  // her.
  expect(await world.holdings('ada')).toMatchObject({ USDC: '1245.5', SOL: '2' })
  await world.control('PUT /clock', { advanceMs: 2000 })
  expect(await api.getTransferStatus(signature)).toMatchObject({ status: 'completed', confirmed: true })
  expect(await api.getRecipientStats({ userId: '', username: 'hana' })).toEqual({ sent: [{ token: 'USDC', amount: '5' }], received: [] })
})

test('a wallet that the service could not tell of at the start is found when somebody pays', async () => {
  // Only the reading of the wallets fails, so the sign-in itself goes through.
  await world.rule({ method: 'GET', path: '*/wallets', status: 503 })
  await signIn('ada', async () => {
    // Proves that the wallet is still unknown here. Without this the payment below could pass with
    // a wallet found at the start.
    expect(wallet.getSolWallet()).toBeUndefined()
    await send(toBob)
  })
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

// Each row makes the sponsor useless in another way, and the outcome has to be the same: bob is
// paid once and ada bears the cost.
test.each([
  ['refuses', { sponsor: 'refuse' }],
  ['gives the transaction back as it came', { sponsor: 'unchanged' }],
  ['answers without a transaction', { sponsor: 'empty' }],
  ['answers with another amount', { sponsor: 'greedy' }],
])('a sponsor that %s keeps nobody from sending: the sender pays', async (_, fees) => {
  await signIn('ada')
  await world.control('PUT /network-fees', fees)
  await send(toBob)
  // The SOL that is left below is 2 less 0.000005 for one signature and 0.00203928 for the rent,
  // which makes 1.99795572.
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
  // The fee, and the rent of bob's first USDC account.
  expect(await world.holdings('ada')).toMatchObject({ USDC: '1245.5', SOL: '1.99795572' })
})

test('a sponsor whose answer is lost costs the sender the fee, and the money moves once', async () => {
  await signIn('ada')
  // The sponsor does its work, but the answer never arrives, so the sender's side cannot tell
  // whether anything was done.
  await world.rule({ path: '*/sponsorTransaction', carryOut: true, drop: true })
  await send(toBob)
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

test('a sponsor that never answers is waited for no longer than the transfer lives', async () => {
  await signIn('ada')
  await world.rule({ path: '*/sponsorTransaction', hang: true })
  // Only the timeouts are faked. Everything else, such as the date, keeps its real course.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const sending = send(toBob)
  // The clock may move only once the sponsor has been asked. Moved earlier, it would run out
  // before the wait that it should end has begun.
  await vi.waitFor(() => expect(requests('/sponsorTransaction')).toHaveLength(1))
  await vi.advanceTimersByTimeAsync(15_000)
  // Real timers must be back before the rest of the sending is awaited, or a later step that sets
  // a timeout would never go on.
  vi.useRealTimers()
  await sending
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

test('a prepared transaction is signed only once its payer has signed', async () => {
  await signIn('ada')
  const { Keypair, PublicKey, SystemProgram, TransactionMessage, VersionedTransaction } = await import('@solana/web3.js')
  const ada = new PublicKey(wallet.getSolWallet()!.address)
  const payer = Keypair.generate()
  // Ada is the sender in both cases and only the payer differs, so the message needs two
  // signatures with a foreign payer and one if ada pays herself. Her address serves as blockhash
  // because it has the right length and nothing here is submitted.
  const paidBy = (payerKey: typeof ada) => {
    const instructions = [SystemProgram.transfer({ fromPubkey: ada, toPubkey: payer.publicKey, lamports: 1 })]
    return new VersionedTransaction(new TransactionMessage({ payerKey, recentBlockhash: ada.toBase58(), instructions }).compileToV0Message())
  }
  const signPrepared = async (transaction: InstanceType<typeof VersionedTransaction>) => {
    const signed = await wallet.signPreparedTransaction(Buffer.from(transaction.serialize()).toString('base64'), '')
    // An empty signature slot holds 64 equal bytes, so more than one distinct value means that
    // somebody has signed there.
    return VersionedTransaction.deserialize(Buffer.from(signed, 'base64')).signatures.map((signature) => new Set(signature).size > 1)
  }
  const sponsored = paidBy(payer.publicKey)
  // The same transaction is tried before and after its payer signs, so the missing signature is
  // the one thing that can explain the refusal.
  await expect(signPrepared(sponsored)).rejects.toThrow('card_withdraw_sponsor_signature_missing')
  sponsored.sign([payer])
  expect(await signPrepared(sponsored)).toEqual([true, true])
  expect(await signPrepared(paidBy(ada))).toEqual([true])
})

test('gold, which another program keeps, reaches somebody who has never held any', async () => {
  await signIn('ada')
  const [otto] = await api.searchUsers('otto lind')
  // Paid by address instead of by name. 0.25 with six decimals is 250,000 base units.
  await send({ to: { solanaAddress: otto!.solanaAddress! }, amount: '0.25', token: 'GOLD', units: 250_000n })
  expect(await world.holdings('otto')).toEqual({ GOLD: '0.25' })
})

// The same 1.5 is written with nine decimals for SOL and with six for USDC.
test.each([
  ['SOL', 1_500_000_000n, '1.5'],
  ['USDC', 1_500_000n, '1.5'],
])('%s with a memo reaches an address that no key belongs to', async (token, units, amount) => {
  await signIn('ada')
  const { PublicKey } = await import('@solana/web3.js')
  // An address derived from a program lies off the curve, so no private key can exist for it. Code
  // that insists on an ordinary wallet address would refuse it.
  const [vault] = PublicKey.findProgramAddressSync([new Uint8Array([7])], PublicKey.default)
  const { serializedTransaction } = await sign({ to: { solanaAddress: vault.toBase58() }, amount, token, units, memo: 'Ενοίκιο · 5 €' })
  // The letters and the euro sign take several bytes each in UTF-8, so finding the text again
  // shows that the memo was not cut or recoded.
  expect(Buffer.from(serializedTransaction, 'base64').toString()).toContain('Ενοίκιο · 5 €')
})

test('a submission whose answer is lost can be repeated and pays once', async () => {
  await signIn('ada')
  const signed = await sign(toBob)
  // The submission is carried out and only its answer is lost, so the first call fails although
  // the money has moved.
  await world.rule({ path: '/transfers/submit', carryOut: true, drop: true })
  await expect(api.submitTransfer(signed)).rejects.toThrow()
  // The repeat sends the identical signed bytes, which is why it can be recognised and refused
  // instead of paying bob another 5.
  await expect(api.submitTransfer(signed)).rejects.toMatchObject({ status: 400, message: expect.stringContaining('already been processed') })
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

test('what was signed for one transfer pays no other', async () => {
  await signIn('ada')
  // Both transfers are properly prepared and signed. Only the pairing of the bytes for 6 with the
  // id for 5 is wrong.
  const [five, six] = [await sign(toBob), await sign({ ...toBob, amount: '6', units: 6_000_000n })]
  await expect(api.submitTransfer({ ...six, transferId: five.transferId })).rejects.toMatchObject({ status: 400 })
  expect(await world.holdings('bob')).toEqual({})
})

test('a transfer that fails in the end gives the money back', async () => {
  await signIn('ada')
  // The script lets the transfer be under way first and fail 500 ms later on the world's clock,
  // which the test moves by hand.
  await world.control('POST /scripts', { kind: 'transfer', steps: [{ status: 'processing' }, { status: 'failed', afterMs: 500, error: 'Not today.' }] })
  const { signature } = await send(toBob)
  await world.control('PUT /clock', { advanceMs: 500 })
  expect(await api.getTransferStatus(signature)).toEqual({ status: 'failed', confirmed: false, error: 'Not today.' })
  // 1250.5 is the full balance from before the transfer, so the 5 USDC are back.
  expect(await world.holdings('ada')).toMatchObject({ USDC: '1250.5' })
})

test('a wallet locked by the passcode opens with it alone, and nothing is signed before', async () => {
  await signIn('theo')
  await world.control('PATCH /people/theo', { balances: { USDC: '5' } })
  // A wrong passcode comes back as a result and does not throw. The right one is 123456, which
  // sign() passes on.
  expect(await wallet.unlockSolEmbeddedWallet('654321')).toBe('unlock_failed')
  expect(requests('/sign')).toEqual([])
  await send(toBob)
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})

test('a wallet that cannot be asked is not said to be missing', async () => {
  // The outage lasts for the whole call, and the error has to be the general one, not one that
  // says there is no wallet.
  await signIn('ada')
  await expect(world.during('*/wallets/*', { status: 503, times: 0 }, () => sign(toBob))).rejects.toMatchObject({ code: 'transactionFailed' })
})

const creations = () => requests('/wallets').filter(({ method }) => method === 'POST')

test('ten callers make one wallet, and a new token asks for none', async () => {
  // All ten calls start before the first can finish, so they have to share one creation.
  await signIn('zoe', () => Promise.all(Array.from({ length: 10 }, () => wallet.ensureEmbeddedWallet())))
  expect(creations()).toHaveLength(1)
  await wallet.refreshDynamicUser()
  // Counted after the refresh, so its own requests do not matter. An equal count afterwards shows
  // that 'exists' was answered without asking the server.
  const before = world.requestLog().length
  expect(await wallet.ensureEmbeddedWallet()).toBe('exists')
  expect(world.requestLog()).toHaveLength(before)
})

test('a creation whose answer is lost still gives the person their one wallet', async () => {
  await world.rule({ path: '/wallets', method: 'POST', carryOut: true, drop: true })
  // The answer is 'exists' because the wallet has to be found by looking again. A second POST
  // would show up in the count below.
  await signIn('zoe', async () => expect(await wallet.ensureEmbeddedWallet()).toBe('exists'))
  expect(creations()).toHaveLength(1)
})

/**
 * Reads the record on the server, not the copy that the client holds.
 */
const metadataOf = async (person: string) => (await world.control<{ metadata?: Record<string, string> }>(`GET /people/${person}`)).metadata
/**
 * Has the form of a generated password, 32 bytes as 64 hex digits, so it passes the same pattern
 * below.
 */
const OTHER = 'f'.repeat(64)

test.each([
  ['two runs at once', async () => {}],
  ['an update that is refused as one too many', () => world.rule({ path: '/user', method: 'PATCH', status: 429 })],
  [
    'a password that another device stores meanwhile',
    async () => {
      // The first update is held until goOn is called and is then refused, so it has to be tried
      // again against a record that has changed meanwhile.
      const goOn = await world.hold('/user', { method: 'PATCH', status: 429 })
      // Not awaited, because the request that it waits for is sent only after this function has
      // returned.
      void vi
        .waitFor(() => expect(requests('/user')).toHaveLength(1))
        .then(() => world.control('PATCH /people/theo', { metadata: { walletPassword: OTHER } }))
        .then(goOn)
    },
  ],
])('the one password that opens a wallet survives %s', async (_, disturb) => {
  await signIn('theo')
  await disturb()
  // Each run brings a password of its own. The one that comes second must find the first in the
  // record and give that back, so both callers end with the stored one.
  const runs = [1, 2].map(() => wallet.persistManagedWalletPassword(wallet.generateWalletPassword(), wallet.dynamicClient.auth.authenticatedUser))
  const held = (await Promise.all(runs)).map(wallet.getManagedWalletPassword)
  const stored = await metadataOf('theo')
  expect(stored?.walletPassword).toMatch(/^[0-9a-f]{64}$/)
  expect(held).toEqual([stored?.walletPassword, stored?.walletPassword])
})

test('a stored password whose answer was lost is found by the next try', async () => {
  await signIn('theo')
  await world.rule({ path: '/user', method: 'PATCH', carryOut: true, drop: true })
  await expect(wallet.persistManagedWalletPassword(wallet.generateWalletPassword())).rejects.toMatchObject({ code: 'networkError' })
  // Offers a new password, yet the one from the failed call is already stored and must win.
  const user = await wallet.persistManagedWalletPassword(wallet.generateWalletPassword())
  const stored = await metadataOf('theo')
  // The passcode entry has to survive too, since an update sends the old metadata together with
  // the new entry.
  expect(stored).toEqual({ passcode: expect.stringMatching(/^0x/), walletPassword: wallet.getManagedWalletPassword(user) })
})

test('an update that waited in the queue never changes the next person', async () => {
  // The refusal keeps the first update unfinished while the second queues behind it. Neither call
  // names a person, so the change of person has to be noticed without that help.
  await signIn('theo')
  await world.rule({ path: '/user', method: 'PATCH', status: 429 })
  const updates = [wallet.persistManagedWalletPassword(OTHER), wallet.updateDynamicUser({ metadata: { walletPassword: OTHER } })]
  // Attached at once, so that a rejection during the logout does not count as unhandled.
  const outcomes = Promise.allSettled(updates)
  await vi.waitFor(() => expect(requests('/user')).toHaveLength(1))
  await wallet.logoutDynamic()
  await signIn('ada')
  expect((await outcomes).map(({ status }) => status)).toEqual(['rejected', 'rejected'])
  expect(await metadataOf('ada')).toBeUndefined()
})

test('a payment goes through although another device has given the wallet a new password meanwhile', async () => {
  await signIn('theo', () => wallet.ensureEmbeddedWallet('123456'))
  // From here on 123456 no longer opens the wallet. send() still passes it, so the payment has to
  // fetch the new password from the person's metadata.
  await world.control('PATCH /people/theo', { balances: { USDC: '20', SOL: '1' }, wallet: { password: OTHER }, metadata: { walletPassword: OTHER } })
  await send(toBob)
  expect(await world.holdings('bob')).toEqual({ USDC: '5' })
})
