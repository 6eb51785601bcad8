import { createHash } from 'node:crypto'
import { PublicKey, SystemProgram } from '@solana/web3.js'
import { FailedTransactionMetadata, LiteSVM, Rent } from 'litesvm'
import { fromUnits, toUnits } from '../amounts'
import { toBase58 } from '../base58'
import type { Clock } from '../clock'
import { keyNamed } from '../keys'
import { ChainError, chainError } from './chain-error'
import { isSigned, readTransaction, type ReadTransaction } from './signatures'
import { mintData, readTokenAccount, tokenAccountData, tokenAccountOf } from './token-accounts'
import { TOKENS, tokenOf, type Token } from './tokens'

const BLOCK_MS = 400
const BLOCKHASH_BLOCKS = 150
const FIRST_SLOT = 1000

type Account = ReturnType<LiteSVM['getAccount']>
type Status = { slot: number; err: unknown }
type Sent = { bytes: Uint8Array; blockhash: string }

const freshRecords = () => ({
  skipped: 0,
  reachable: true,
  /** "no" keeps what is sent waiting, "error" lets it fail in its block. */
  confirm: 'yes' as 'yes' | 'no' | 'error',
  statuses: {} as Record<string, Status>,
  /** Taken, but in no block yet; by signature. */
  accepted: {} as Record<string, Sent>,
  /** Those of them that only wait for a confirmation. */
  waiting: [] as string[],
  acts: [] as { signature: string; act: (err: unknown) => void }[],
})

/** A Solana virtual machine with blocks, a memory for signatures, and doors for money from outside. */
export class Chain {
  private machine = new LiteSVM()
  private bornAt = 0
  /** Accounts as they were when an act began that may have to be undone. */
  private readonly journals: Map<string, Account>[] = []

  records = freshRecords()

  constructor(private readonly clock: Clock) {}

  reset(): void {
    // Blocks, their hashes and the memory for signatures are ours: the machine has only one hash, and no time.
    this.machine = new LiteSVM().withBlockhashCheck(false).withTransactionHistory(0n)
    this.machine.setRent(new Rent(6960n, 1, 50))
    this.bornAt = this.clock.now()
    this.records = freshRecords()
    for (const token of TOKENS) if (token.program) this.createMint(token)
  }

  slot(): number {
    return FIRST_SLOT + this.records.skipped + Math.max(0, Math.floor((this.clock.now() - this.bornAt) / BLOCK_MS))
  }

  blockhash(slot = this.slot()): string {
    return new PublicKey(createHash('sha256').update(`block/${this.bornAt}/${slot}`).digest()).toBase58()
  }

  /** The last block in which a transaction with this hash is still taken. */
  lastValidBlockHeight = () => this.slot() + BLOCKHASH_BLOCKS

  isRecent(blockhash: string): boolean {
    const now = this.slot()
    for (let slot = now; slot >= now - BLOCKHASH_BLOCKS; slot--) if (this.blockhash(slot) === blockhash) return true
    return false
  }

  rentFor = (bytes: number): number => Number(this.machine.minimumBalanceForRentExemption(BigInt(bytes)))

  account(address: string) {
    const account = this.machine.getAccount(address as never)
    return account.exists ? account : undefined
  }

  lamports = (address: string): bigint => this.machine.getBalance(address as never) ?? 0n

  /** In base units. */
  balance(owner: string, symbol: string): bigint {
    const token = known(symbol)
    if (!token.program) return this.lamports(owner)
    const data = this.account(tokenAccount(owner, token))?.data
    return (data && readTokenAccount(data)?.amount) ?? 0n
  }

  /** All that an address holds, in whole units, by symbol. */
  holdings(owner: string): Record<string, string> {
    const held = TOKENS.map(({ symbol, decimals }) => [symbol, fromUnits(this.balance(owner, symbol), decimals)] as const)
    return Object.fromEntries(held.filter(([, amount]) => amount !== '0'))
  }

  /** Whole units such as "12.5". */
  setBalance(owner: string, symbol: string, amount: string): void {
    this.put(owner, known(symbol), toUnits(amount, known(symbol).decimals))
  }

  setLamports = (owner: string, lamports: bigint): void => this.write(owner, { lamports })

  /** Money that comes from outside the chain, or leaves it when the amount is negative. */
  credit(owner: string, symbol: string, amount: string): void {
    const token = known(symbol)
    const left = this.balance(owner, symbol) + toUnits(amount, token.decimals)
    if (left < 0n) throw new Error(`${owner} does not hold ${amount} ${symbol}`)
    this.put(owner, token, left)
  }

  /** Runs a signed transaction and gives its signature. A refused one changes nothing. */
  send(bytes: Uint8Array): string {
    const signature = this.accept(bytes)
    this.land(signature)
    return signature
  }

  /** Takes a signed transaction that a block would run, and keeps it until it shall land. */
  accept(bytes: Uint8Array): string {
    const transaction = readTransaction(bytes)
    const signature = toBase58(transaction.signatures[0] ?? new Uint8Array())
    const blockhash = transaction.decoded.message.recentBlockhash
    if (!this.isRecent(blockhash)) throw chainError('BlockhashNotFound')
    if (this.records.statuses[signature] || this.records.accepted[signature]) throw chainError('AlreadyProcessed')
    if (!isSigned(transaction)) throw chainError('SignatureFailure')
    refuseFailed(this.machine.simulateTransaction(forMachine(transaction)))
    this.records.accepted[signature] = { bytes, blockhash }
    // Each transaction closes its block, so that the next one gets another hash even while the clock stands still.
    this.records.skipped++
    return signature
  }

  isAccepted = (signature: string): boolean => signature in this.records.accepted

  /** Puts an accepted transaction into a block; `whenConfirmed` tells what becomes of it. */
  land(signature: string): void {
    if (this.records.confirm === 'no') this.records.waiting.push(signature)
    else this.settle(signature, this.records.confirm === 'error' ? FAILED : this.run(signature))
  }

  status = (signature: string): Status | undefined => this.records.statuses[signature]

  /** Acts once the transaction is confirmed, at once if it is; `err` is null for success. */
  whenConfirmed(signature: string, act: (err: unknown) => void): void {
    const status = this.status(signature)
    if (status) act(status.err)
    else this.records.acts.push({ signature, act })
  }

  confirm(how: 'yes' | 'no' | 'error'): void {
    this.records.confirm = how
    if (how === 'no') return
    for (const signature of this.records.waiting.splice(0)) if (this.isRecent(this.records.accepted[signature]!.blockhash)) this.land(signature)
  }

  /** Remembers the accounts that change from now on; `undo` puts them back. */
  begin(): { undo: () => void; end: () => void } {
    const journal = new Map<string, Account>()
    this.journals.push(journal)
    return {
      undo: () => {
        for (const [address, before] of journal) this.write(address, before.exists ? before : { lamports: 0n })
      },
      end: () => void this.journals.splice(this.journals.indexOf(journal), 1),
    }
  }

  /** Gives the error, if there is one. */
  private run(signature: string): unknown {
    const transaction = readTransaction(this.records.accepted[signature]!.bytes)
    transaction.decoded.message.staticAccountKeys.forEach((key) => this.note(key.toBase58()))
    try {
      refuseFailed(this.machine.sendTransaction(forMachine(transaction)))
      return null
    } catch (error) {
      if (error instanceof ChainError) return error.err
      throw error
    }
  }

  private settle(signature: string, err: unknown): void {
    delete this.records.accepted[signature]
    this.records.statuses[signature] = { slot: this.slot(), err }
    const { acts } = this.records
    for (const waiting of acts.filter((one) => one.signature === signature)) {
      acts.splice(acts.indexOf(waiting), 1)
      waiting.act(err)
    }
  }

  private put(owner: string, token: Token, amount: bigint): void {
    if (!token.program) return this.setLamports(owner, amount)
    const address = tokenAccount(owner, token)
    const data = tokenAccountData(token.mint, owner, amount)
    this.write(address, { lamports: BigInt(this.rentFor(data.length)), data, programAddress: token.program.toBase58() })
  }

  private createMint({ mint, decimals, program }: Token): void {
    const data = mintData(keyNamed('mint-authority').bytes, 10n ** 18n, decimals)
    this.write(mint, { lamports: BigInt(this.rentFor(data.length)), data, programAddress: program!.toBase58() })
  }

  private write(address: string, { lamports, data = new Uint8Array(), programAddress = SystemProgram.programId.toBase58() }: { lamports: bigint; data?: Uint8Array; programAddress?: string }): void {
    this.note(address)
    this.machine.setAccount({ address, lamports, data, programAddress, executable: false, space: BigInt(data.length) } as never)
  }

  private note(address: string): void {
    for (const journal of this.journals) if (!journal.has(address)) journal.set(address, this.machine.getAccount(address as never))
  }
}

/** What a block says of a transaction that the controls let fail. */
const FAILED = { InstructionError: [0, { Custom: 1 }] }

const forMachine = ({ message, signers, signatures }: ReadTransaction) =>
  ({ messageBytes: message, signatures: Object.fromEntries(signers.map((signer, place) => [signer, signatures[place]])) }) as never

function refuseFailed(result: unknown): void {
  if (result instanceof FailedTransactionMetadata) throw chainError(/err: (.*?), meta:/s.exec(result.toString())?.[1] ?? 'Unknown', result.meta().logs())
}

function known(symbol: string): Token {
  const token = tokenOf(symbol)
  if (!token) throw new Error(`There is no token ${symbol}`)
  return token
}

/** Where an owner's tokens lie. */
export const tokenAccount = (owner: string, { mint, program }: Token): string => tokenAccountOf(owner, mint, program!)
