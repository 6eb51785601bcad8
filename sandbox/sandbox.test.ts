/*
 * Exercises a running sandbox from outside over real HTTP. One sandbox serves the tests and is
 * reset before each, so a test starts from the seeded people and an empty request log. Calls go to
 * the backend with its sign-in service, to the chain's RPC, and to the controls that set up a
 * situation or read what came of it. Money takes one path: build instructions, wrap them with a
 * recent blockhash, have the wallet's service sign, send, then compare balances.
 */
import {
  createAssociatedTokenAccountIdempotentInstruction,
  createTransferCheckedInstruction,
  getAssociatedTokenAddressSync,
  TOKEN_2022_PROGRAM_ID,
  TOKEN_PROGRAM_ID,
} from '@solana/spl-token'
import { Connection, PublicKey, SystemProgram, TransactionMessage, VersionedTransaction, type TransactionInstruction } from '@solana/web3.js'
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { startSandbox, type Sandbox } from '.'
import { ask } from './test-caller'

let world: Sandbox
let chain: Connection

beforeAll(async () => {
  // The port is a wish and may turn out higher, so addresses are read from the world and not built
  // from 5000.
  world = await startSandbox({ port: 5000 })
  chain = new Connection(world.rpcUrl, 'confirmed')
})
beforeEach(() => world.reset())
afterAll(() => world.close())

const auth = (call: string, body?: unknown, token?: string) => ask(`${world.apiUrl}/auth/api/v0/sdk/environment`, call, body, token)
const control = (call: string, body?: unknown) => ask(world.controlUrl, call, body)
const me = (token: string, method = 'GET', body?: unknown) => ask(`${world.apiUrl}/api/v1`, `${method} /users/me`, body, token)

const tokenOf = async (person: string): Promise<string> => (await control(`POST /people/${person}/session`)).body.token

/**
 * The first mail in the box has to be the one just sent, as its code must fit this pendingId. The
 * first test signs the same person in twice and depends on it.
 */
async function signInByCode(email: string): Promise<string> {
  const { pendingId } = (await auth('POST /email/send', { email })).body
  const [mail] = (await control(`GET /mailbox?to=${email}`)).body
  return (await auth('POST /email/verify', { pendingId, code: mail.code })).body.token
}

const mintOf = async (symbol: string) => new PublicKey((await control('GET /chain')).body.tokens.find((token: { symbol: string }) => token.symbol === symbol).mint)
const walletOf = async (person: string) => (await control(`GET /people/${person}`)).body.wallet as { id: string; address: string }
const balancesOf = async (person: string) => (await control(`GET /people/${person}`)).body.balances

/**
 * Amounts are in base units: 250_000_000n is 0.25 SOL, and 5_000_000n is 5 USDC at six decimals.
 */
async function transfer(from: string, to: string, symbol: string, amount: bigint): Promise<TransactionInstruction[]> {
  const [payer, recipient] = [new PublicKey(from), new PublicKey(to)]
  if (symbol === 'SOL') return [SystemProgram.transfer({ fromPubkey: payer, toPubkey: recipient, lamports: amount })]
  const mint = await mintOf(symbol)
  // The program is part of the account's derivation, so the wrong one would lead to other
  // accounts.
  const program = symbol === 'GOLD' ? TOKEN_2022_PROGRAM_ID : TOKEN_PROGRAM_ID
  const accounts = [payer, recipient].map((owner) => getAssociatedTokenAddressSync(mint, owner, true, program))
  // Creating comes first, since a token transfer needs an existing account to arrive in. It also
  // succeeds if the account is there; if not, the payer bears its rent.
  return [
    createAssociatedTokenAccountIdempotentInstruction(payer, accounts[1]!, recipient, mint, program),
    createTransferCheckedInstruction(accounts[0]!, mint, accounts[1]!, payer, amount, 6, [], program),
  ]
}

async function unsigned(from: string, instructions: TransactionInstruction[]): Promise<VersionedTransaction> {
  const { blockhash } = await chain.getLatestBlockhash()
  return new VersionedTransaction(new TransactionMessage({ payerKey: new PublicKey(from), recentBlockhash: blockhash, instructions }).compileToV0Message())
}

const base64 = (transaction: VersionedTransaction) => Buffer.from(transaction.serialize()).toString('base64')

async function signed(token: string, wallet: string, transaction: VersionedTransaction): Promise<Buffer> {
  const { status, body } = await auth(`POST /wallets/${wallet}/sign`, { transaction: base64(transaction) }, token)
  expect(status).toBe(200)
  return Buffer.from(body.transaction, 'base64')
}

describe('a new person', () => {
  test('signs in by code, owns a wallet under a password, and sends SOL and USDC', async () => {
    const token = await signInByCode('zoe@ulvera.example')
    expect((await me(token)).body).toEqual({ email: 'zoe@ulvera.example', referralCodeApplied: false, kycStatus: 'not_started' })

    const { id, address } = (await auth('POST /wallets', { chain: 'Sol' }, token)).body
    expect((await auth('POST /wallets', { chain: 'Sol' }, token)).status).toBe(409)
    await auth(`PUT /wallets/${id}/password`, { existing: '', new: 'first' }, token)
    // A second sign-in gives another session, for which the wallet is still locked: signing
    // answers 422 until the right password has unlocked it.
    const later = await signInByCode('zoe@ulvera.example')
    expect((await auth(`GET /wallets/${id}/state`, undefined, later)).body).toEqual({ walletReadyState: 'encrypted', isPasswordEncrypted: true })
    await control('PATCH /people/zoe', { balances: { SOL: '1', USDC: '20' } })

    const bob = (await walletOf('bob')).address
    const sol = await unsigned(address, await transfer(address, bob, 'SOL', 250_000_000n))
    expect((await auth(`POST /wallets/${id}/sign`, { transaction: base64(sol) }, later)).status).toBe(422)
    expect((await auth(`POST /wallets/${id}/unlock`, { password: 'wrong' }, later)).status).toBe(422)
    expect((await auth(`POST /wallets/${id}/unlock`, { password: 'first' }, later)).status).toBe(200)

    const signature = await chain.sendRawTransaction(await signed(later, id, sol))
    expect((await chain.getSignatureStatus(signature)).value).toMatchObject({ confirmationStatus: 'confirmed', err: null })
    await chain.sendRawTransaction(await signed(later, id, await unsigned(address, await transfer(address, bob, 'USDC', 5_000_000n))))

    expect(await balancesOf('bob')).toEqual({ SOL: '0.25', USDC: '5' })
    // Two fees of 5000 lamports, and the rent of bob's first token account.
    expect(await balancesOf('zoe')).toEqual({ SOL: '0.74795072', USDC: '15' })
    // In lamports: 1_000_000_000 less 250_000_000 sent, 10_000 in fees and 2_039_280 of rent.
    expect(await chain.getBalance(new PublicKey(address))).toBe(747_950_720)
  })

  test('has a limited number of tries for a code', async () => {
    const { pendingId } = (await auth('POST /email/send', { email: 'zoe@ulvera.example' })).body
    const codes: string[] = []
    // All tries share one pendingId and go one after another: five are answered as wrong, the
    // sixth as one too many.
    for (let n = 0; n < 6; n++) codes.push((await auth('POST /email/verify', { pendingId, code: 'no' })).body.code)
    expect(codes).toEqual([...Array(5).fill('wrong_email_verification_token'), 'too_many_email_verification_attempts'])
  })
})

describe('the chain', () => {
  // Each row spoils a good transaction and names words of the refusal. The altered byte lies in
  // the amount of the transfer, so the transaction still parses but no longer fits its signature.
  // A blockhash is good for 150 blocks, so 151 is just past the end. The last row sends a copy
  // first, which makes the sending below the second.
  test.each([
    ['an altered byte', async (bytes: Buffer) => void (bytes[bytes.length - 3]! ^= 1), 'signature verification'],
    ['an old blockhash', async () => void (await control('PUT /chain', { skipBlocks: 151 })), 'Blockhash not found'],
    ['a second time', async (bytes: Buffer) => void (await chain.sendRawTransaction(Buffer.from(bytes))), 'already been processed'],
  ])('refuses %s', async (_, spoil, words) => {
    const [ada, bob] = [await walletOf('ada'), await walletOf('bob')]
    const bytes = await signed(await tokenOf('ada'), ada.id, await unsigned(ada.address, await transfer(ada.address, bob.address, 'SOL', 1_000_000_000n)))
    await spoil(bytes)
    // Read after spoiling, because in the last case the copy has already moved 1 SOL.
    const before = await balancesOf('ada')
    await expect(chain.sendRawTransaction(bytes)).rejects.toThrow(words)
    expect(await balancesOf('ada')).toEqual(before)
  })

  test('takes what the sponsor pays, for a token of the newer program and somebody who holds none', async () => {
    const token = await tokenOf('ada')
    const [ada, otto] = [await walletOf('ada'), await walletOf('otto')]
    const wish = await unsigned(ada.address, await transfer(ada.address, otto.address, 'GOLD', 100_000n))
    const { transaction } = (await auth('POST /solana/sponsorTransaction', { transaction: base64(wish) }, token)).body
    const sponsored = VersionedTransaction.deserialize(Buffer.from(transaction, 'base64'))
    expect(sponsored.message.recentBlockhash).toBe(wish.message.recentBlockhash)
    // The fee payer signs first, so slot 0 is the sponsor's and slot 1 ada's. The signing has to
    // overwrite this rubbish, or the chain would refuse the transaction.
    sponsored.signatures[1]!.fill(1)
    await chain.sendRawTransaction(await signed(token, ada.id, sponsored))
    expect(await balancesOf('otto')).toEqual({ GOLD: '0.1' })
  })
})

test('sent money arrives when the transfer completes, and nobody spends it twice meanwhile', async () => {
  // With the clock frozen the transfer stays pending until the test moves time on.
  await control('PUT /clock', { frozen: true })
  const token = await tokenOf('ada')
  const [ada, bob] = [await walletOf('ada'), await walletOf('bob')]
  const api = (call: string, body?: unknown) => ask(`${world.apiUrl}/api/v1`, call, body, token)
  const prepare = (amount: string) => api('POST /transfers/prepare', { recipientAddress: bob.address, amount, token: 'USDC' })
  const ready = async (amount: string) => {
    const { transferId } = (await prepare(amount)).body
    const bytes = await signed(token, ada.id, await unsigned(ada.address, await transfer(ada.address, bob.address, 'USDC', BigInt(amount) * 1_000_000n)))
    return { transferId, serializedTransaction: bytes.toString('base64') }
  }
  // Both are made ready before either is submitted. Ada has 1250.5 USDC, enough for 1000 or for
  // 900 but not for both.
  const [first, second] = [await ready('1000'), await ready('900')]

  const { signature, status } = (await api('POST /transfers/submit', first)).body
  expect([status, await balancesOf('bob')]).toEqual(['pending', {}])
  expect(await api('POST /transfers/submit', second)).toMatchObject({ status: 400, body: { message: expect.stringContaining('InsufficientFunds') } })
  // The 1000 on its way out leaves 250.5 to spend, so 300 is too much although nothing has reached
  // bob yet.
  expect(await prepare('300')).toMatchObject({ status: 422 })
  await control('PUT /clock', { advanceMs: 2000 })
  expect((await api(`GET /transfers/status/${signature}`)).body).toEqual({ status: 'completed', confirmed: true })
  expect([(await balancesOf('ada')).USDC, await balancesOf('bob')]).toEqual(['250.5', { USDC: '1000' }])
})

describe('the door in front of all systems', () => {
  test('does a call, loses its answer and logs both, without secrets', async () => {
    const token = await tokenOf('ada')
    // carryOut lets the call take effect and drop then cuts the connection, so the caller gets an
    // error for a change that was made.
    await control('POST /rules', { path: '/users/me', method: 'PATCH', carryOut: true, drop: true })
    await expect(me(token, 'PATCH', { city: 'Oslo' })).rejects.toThrow()
    expect((await me(token)).body.city).toBe('Oslo')
    const { pendingId } = (await auth('POST /email/send', { email: 'bob@ulvera.example' })).body
    const [mail] = (await control('GET /mailbox')).body
    const session = (await auth('POST /email/verify', { pendingId, code: mail.code })).body

    const log = (await control('GET /requests')).body
    // The PATCH comes first because calls to the controls are not logged. Its entry keeps the
    // status and answer that the caller never got.
    expect(log[0]).toMatchObject({ method: 'PATCH', path: '/users/me', person: 'ada', status: 200, lost: 'drop', answer: { city: 'Oslo' } })
    const text = JSON.stringify(log)
    for (const secret of [token, session.token, mail.code]) expect(text).not.toContain(secret)
  })

  test('applies rules in their order, to the calls they are for', async () => {
    const [ada, bob] = [await tokenOf('ada'), await tokenOf('bob')]
    // Of ada's calls the first is skipped, the next two get 503, and the fourth passes because the
    // rule is used up. Bob's calls in between do not count.
    await control('POST /rules', { path: '/api/v1/users/*', person: 'ada', skip: 1, times: 2, status: 503, body: { message: 'Later.' } })
    const statuses = []
    for (const token of [ada, bob, ada, bob, ada, ada]) statuses.push((await me(token)).status)
    expect(statuses).toEqual([200, 200, 503, 200, 503, 200])
    await control('POST /rules', { path: '/getBalance', status: 500 })
    await expect(chain.getBalance(PublicKey.default)).rejects.toThrow()
  })

  test('is emptied also while a call is held', async () => {
    await control('POST /rules', { path: '/users/me', held: true })
    const lost = expect(me(await tokenOf('ada'))).rejects.toThrow()
    // The call has to have arrived before the reset, or nothing would be held yet.
    await vi.waitFor(() => expect(world.requestLog()).toHaveLength(1))
    expect((await control('POST /reset')).status).toBe(200)
    await lost
  })

  test('tells the service’s web app to load anew, and not a page that has gone', async () => {
    await control('PUT /auth', { loadAfterMs: null })
    const page = new AbortController()
    const gone = fetch(`${world.apiUrl}/auth/api/v0/sdk/environment/load`, { signal: page.signal }).catch(() => 'gone')
    await vi.waitFor(() => expect(world.requestLog()).toHaveLength(1))
    page.abort()
    expect(await gone).toBe('gone')
    await vi.waitFor(() => expect(world.requestLog()[0]).toMatchObject({ lost: 'hang', ms: expect.any(Number) }))
    await control('PUT /auth', { loadAfterMs: 0, reload: true })
    // The reload is told once: the first load gets it, the second is ready. The load given up
    // earlier has not used it up.
    const answers = [await auth('GET /load'), await auth('GET /load')]
    expect(answers.map(({ body }) => body)).toEqual([{ reload: true }, expect.objectContaining({ status: 'ready' })])
  })

  test('keeps its time when it is told nonsense', async () => {
    expect((await control('PUT /clock', { offsetMs: 'soon' })).status).toBe(400)
    expect((await control('GET /clock')).body.offsetMs).toBe(0)
  })

  test('names an unknown path', async () => {
    const { status, body } = await ask(`${world.apiUrl}/api/v1`, 'GET /nowhere', undefined, await tokenOf('ada'))
    expect([status, body.message]).toEqual([404, 'GET /nowhere does not exist here.'])
  })
})

test('sessions end in the ways that the app tells apart', async () => {
  const token = await tokenOf('ada')
  const fresh = (await auth('POST /user/refresh', undefined, token)).body.token
  expect(fresh).not.toBe(token)
  expect((await me(token)).status).toBe(200)
  // A lifetime of -1 makes a token that has already expired when it is issued.
  await control('PUT /auth', { tokenLifetimeS: -1 })
  const expired = await tokenOf('ada')
  // The reason tells the two kinds of 401 apart: an expired session has none, a revoked one says
  // session_revoked.
  expect((await me(expired)).body).not.toHaveProperty('reason')
  await control('PUT /auth', { tokenLifetimeS: 3600 })
  expect((await auth('POST /user/refresh', undefined, expired)).status).toBe(200)
  // Deleting the account revokes its tokens, yet logging out with one of them still succeeds.
  expect((await me(fresh, 'DELETE')).status).toBe(200)
  expect(await me(fresh)).toMatchObject({ status: 401, body: { reason: 'session_revoked' } })
  expect((await auth('POST /logout', undefined, fresh)).status).toBe(200)
  expect((await me(await signInByCode('ada@ulvera.example'))).body.firstName).toBeUndefined()
})

test('two worlds on the same wish live side by side and know nothing of each other', async () => {
  // Asks for a port that is in use and gets the one 100 higher.
  const other = await startSandbox({ port: world.port })
  try {
    expect(other.port).toBe(world.port + 100)
    await me(await tokenOf('ada'), 'PATCH', { city: 'Oslo' })
    expect((await ask(other.controlUrl, 'GET /people/ada')).body.me.city).toBeUndefined()
    expect(other.requestLog()).toEqual([])
  } finally {
    await other.close()
  }
})

test('no world stands where browsers call nobody', async () => {
  // Fetch refuses port 6000 before it connects, so the sandbox has to settle elsewhere. An answer
  // of any status shows that it did.
  const other = await startSandbox({ port: 6000 })
  await expect(fetch(other.apiUrl)).resolves.toBeDefined()
  await other.close()
})

test('a reset takes less than a tenth of a second', () => {
  const times = Array.from({ length: 5 }, () => {
    // A busy machine stretches the clock's time, not the processor's.
    const before = process.cpuUsage()
    world.reset()
    return process.cpuUsage(before).user / 1000
  })
  // The quickest of five counts, as the others may include warming up or garbage collection.
  expect(Math.min(...times)).toBeLessThan(100)
})
