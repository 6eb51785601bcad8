import { createHash } from 'node:crypto'
import { PublicKey } from '@solana/web3.js'
import { FailedTransactionMetadata } from 'litesvm'
import { toBase58 } from '../base58'
import type { Clock } from '../clock'
import { ChainError, chainError } from './chain-error'
import { Ledger } from './ledger'
import { isSigned, readTransaction, type ReadTransaction } from './signatures'

const BLOCK_MS = 400
const BLOCKHASH_BLOCKS = 150
const FIRST_SLOT = 1000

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

/** The ledger with blocks and a memory for signatures. */
export class Chain extends Ledger {
  private bornAt = 0
  records = freshRecords()

  constructor(private readonly clock: Clock) {
    super()
  }

  reset(): void {
    this.clear()
    this.bornAt = this.clock.now()
    this.records = freshRecords()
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
    const { confirm, waiting } = this.records
    if (!this.isAccepted(signature) || waiting.includes(signature)) return
    if (confirm === 'no') waiting.push(signature)
    else this.settle(signature, confirm === 'error' ? FAILED : this.run(signature))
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
}

/** What a block says of a transaction that the controls let fail. */
const FAILED = { InstructionError: [0, { Custom: 1 }] }

const forMachine = ({ message, signers, signatures }: ReadTransaction) =>
  ({ messageBytes: message, signatures: Object.fromEntries(signers.map((signer, place) => [signer, signatures[place]])) }) as never

function refuseFailed(result: unknown): void {
  if (result instanceof FailedTransactionMetadata) throw chainError(/err: (.*?), meta:/s.exec(result.toString())?.[1] ?? 'Unknown', result.meta().logs())
}
