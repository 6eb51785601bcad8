/*
 * Gives people a Solana wallet, kept on their person record, and answers the calls that list,
 * create, unlock, re-password and sign with it. The calls go through signedIn, and those that name
 * a wallet by id do so by way of ownWallet. A password and the sessions in openFor together decide
 * whether a wallet is locked. The facets read and rewrite wallets and balances without asking for
 * the password; the balances themselves lie on the chain under the wallet's address.
 */
import { keccak_256 } from '@noble/hashes/sha3'
import { createHash } from 'node:crypto'
import { Refusal, type Area, type OpenCall } from '../area'
import { ChainError } from '../chain/chain-error'
import { readTransaction, withSignature } from '../chain/signatures'
import { idNamed, keyNamed } from '../keys'
import { setting } from '../offers'
import { PASSCODE } from '../people'
import type { Person, World } from '../world'
import { refused } from './service'
import { signedIn } from './sign-in'

export type Wallet = {
  id: string
  address: string
  createdAt: number
  /** The key's name; a wallet without a password is open. */
  key: string
  password?: string
  /** Sessions that have unlocked it. */
  openFor: string[]
}

declare module '../world' {
  interface Person {
    wallet?: Wallet
  }
}

const shown = ({ id, address }: Wallet) => ({ id, address, chain: 'SOL' })

function giveWallet(person: Person, world: World, password?: string): Wallet {
  // The wallet keeps the key's name and not the key: sign hands this name to keyNamed again. A
  // wallet the person already has is replaced, so POST /wallets and the facets look for one first.
  const key = `wallet/${person.name}`
  person.wallet = { id: idNamed(key), address: keyNamed(key).address, createdAt: world.now(), key, password, openFor: [] }
  return person.wallet
}

/** The caller's wallet by its id. */
function ownWallet(call: OpenCall): { wallet: Wallet; sid: string } {
  const { person, sid } = signedIn(call)
  // A person without a wallet and one who names another id get the same 404.
  if (person.wallet?.id !== call.params.id) throw refused(404, 'wallet_not_found', 'There is no such wallet.')
  return { wallet: person.wallet!, sid }
}

/**
 * Asks whether no session at all has it open, while isLocked asks about one session: with a
 * password and openFor ['a'], the wallet is not closed, yet it is locked for 'b'.
 */
const isClosed = ({ password, openFor }: Wallet) => password !== undefined && !openFor.length
const isLocked = ({ password, openFor }: Wallet, sid: string) => password !== undefined && !openFor.includes(sid)

function needPassword(wallet: Wallet, password: unknown): void {
  // A wallet without a password lets anything pass, even a missing one.
  if (wallet.password !== undefined && wallet.password !== password) throw refused(422, 'wrong_password', 'That password does not open the wallet.')
}

export function transactionOf({ body }: OpenCall) {
  try {
    return readTransaction(Buffer.from(body?.transaction ?? '', 'base64'))
  } catch (error) {
    // Only the chain's own complaint about the bytes becomes a 400; other errors go on unchanged.
    if (error instanceof ChainError) throw new Refusal(400, 'This is no transaction.')
    throw error
  }
}

function sign(call: OpenCall) {
  const { wallet, sid } = ownWallet(call)
  // Comes before the transaction is read, so a locked wallet gives 422 even for bytes that are no
  // transaction.
  if (isLocked(wallet, sid)) throw refused(422, 'wallet_locked', 'The wallet is locked.')
  const transaction = transactionOf(call)
  const signature = keyNamed(wallet.key).sign(transaction.message)
  const signed = withSignature(transaction, wallet.address, signature)
  if (!signed) throw new Refusal(422, 'This transaction does not ask for the wallet’s signature.')
  return { transaction: signed.toString('base64') }
}

export const wallets: Area = {
  seed(person, name, world) {
    if (!name || name === 'noa') return
    if (name === 'theo') {
      giveWallet(person, world, PASSCODE)
      person.metadata = { passcode: `0x${Buffer.from(keccak_256(`${person.id}:${PASSCODE}`)).toString('hex')}` }
    } else if (name === 'iris') {
      const walletPassword = createHash('sha256').update('ulvera-sandbox/password/iris').digest('hex')
      giveWallet(person, world, walletPassword)
      person.metadata = { walletPassword }
    } else giveWallet(person, world)
    // One day in milliseconds: a seeded wallet is older than the world's present. Each branch
    // above has given one, hence the "!".
    person.wallet!.createdAt -= 86_400_000
    for (const [symbol, amount] of Object.entries(HOLDINGS[name] ?? {})) world.chain.setBalance(person.wallet!.address, symbol, amount)
  },
  auth: {
    'GET /wallets': (call) => [signedIn(call).person.wallet].flatMap((wallet) => (wallet ? [shown(wallet)] : [])),
    'GET /wallets/embedded': (call) => {
      const { wallet } = signedIn(call).person
      return wallet ? shown(wallet) : null
    },
    'POST /wallets': (call) => {
      const { person } = signedIn(call)
      if (person.wallet) throw refused(409, 'wallet_exists', 'This person has a wallet already.')
      if (person.name === 'noa') throw refused(422, 'wallet_refused', 'A wallet could not be created.')
      return shown(giveWallet(person, call.world))
    },
    'GET /wallets/:id/state': (call) => {
      const { wallet, sid } = ownWallet(call)
      return { walletReadyState: isLocked(wallet, sid) ? 'encrypted' : 'ready', isPasswordEncrypted: wallet.password !== undefined }
    },
    'POST /wallets/:id/unlock': (call) => {
      const { wallet, sid } = ownWallet(call)
      needPassword(wallet, call.body?.password)
      wallet.openFor.push(sid)
      return {}
    },
    'PUT /wallets/:id/password': (call) => {
      const { wallet, sid } = ownWallet(call)
      const { existing, new: fresh } = call.body ?? {}
      if (!fresh || typeof fresh !== 'string') throw refused(400, 'invalid_password', 'A new password is needed.')
      needPassword(wallet, existing)
      // Only the session that made the change stays open; the others must unlock again with the
      // new password. On an open wallet this sets the first password, as needPassword then asks
      // for none.
      Object.assign(wallet, { password: fresh, openFor: [sid] })
      return {}
    },
    'POST /wallets/:id/sign': sign,
  },
  facets: {
    wallet: {
      read: ({ wallet }) => wallet && { ...shown(wallet), locked: isClosed(wallet), password: wallet.password },
      // The order of the steps counts. A password of null removes it, and undefined leaves it
      // alone. Then locked: false drops the password altogether, while locked: true keeps one that
      // is there, so { password: 'x', locked: true } ends with 'x' and { locked: true } on an open
      // wallet ends with PASSCODE.
      write(person, { locked, password }, world) {
        const wallet = person.wallet ?? giveWallet(person, world)
        if (password !== undefined) Object.assign(wallet, { password: password ?? undefined, openFor: [] })
        if (locked === false) wallet.password = undefined
        if (locked === true) Object.assign(wallet, { password: wallet.password ?? PASSCODE, openFor: [] })
      },
    },
    balances: {
      read: ({ wallet }, { chain }) => (wallet ? chain.holdings(wallet.address) : {}),
      write(person, balances, world) {
        const { address } = person.wallet ?? giveWallet(person, world)
        // Sets amounts in whole units and does not add to them; symbols that are not named keep
        // what they have.
        for (const [symbol, amount] of Object.entries<string>(balances)) world.chain.setBalance(address, symbol, String(amount))
      },
    },
  },
  personal: ({ name, wallet }) => [
    ...(wallet
      ? [
          setting(
            'Wallet',
            `PATCH /people/${name}`,
            { wallet: { locked: isClosed(wallet) } },
            { open: { wallet: { locked: false } }, locked: { wallet: { locked: true } } },
          ),
        ]
      : []),
  ],
  brief: ({ wallet }) => [!wallet ? 'no wallet' : isClosed(wallet) && 'wallet locked'],
}

/** All others begin with nothing. */
const HOLDINGS: Record<string, Record<string, string>> = {
  ada: { USDC: '1250.50', EURC: '200', SOL: '2', GOLD: '0.5', PEBBLE: '40', PLUME: '3' },
  nikos: { EURC: '840', USDC: '5', SOL: '0.0005' },
  'issuer-approved': { USDC: '50' },
}
