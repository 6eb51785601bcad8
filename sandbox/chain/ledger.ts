import { SystemProgram } from '@solana/web3.js'
import { LiteSVM, Rent } from 'litesvm'
import { fromUnits, toUnits } from '../amounts'
import { keyNamed } from '../keys'
import { mintData, readTokenAccount, tokenAccountData, tokenAccountOf } from './token-accounts'
import { TOKENS, tokenOf, type Token } from './tokens'

type Account = ReturnType<LiteSVM['getAccount']>

/** The accounts of a Solana virtual machine, with doors for money from outside. */
export class Ledger {
  protected machine = new LiteSVM()
  /** Accounts as they were when an act began that may have to be undone. */
  private readonly journals: Map<string, Account>[] = []

  protected clear(): void {
    // Blocks, their hashes and the memory for signatures are ours: the machine has only one hash, and no time.
    this.machine = new LiteSVM().withBlockhashCheck(false).withTransactionHistory(0n)
    this.machine.setRent(new Rent(6960n, 1, 50))
    for (const token of TOKENS) if (token.program) this.createMint(token)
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

  private write(
    address: string,
    { lamports, data = new Uint8Array(), programAddress = SystemProgram.programId.toBase58() }: { lamports: bigint; data?: Uint8Array; programAddress?: string },
  ): void {
    this.note(address)
    this.machine.setAccount({ address, lamports, data, programAddress, executable: false, space: BigInt(data.length) } as never)
  }

  /** Before it changes. */
  protected note(address: string): void {
    for (const journal of this.journals) if (!journal.has(address)) journal.set(address, this.machine.getAccount(address as never))
  }
}

function known(symbol: string): Token {
  const token = tokenOf(symbol)
  if (!token) throw new Error(`There is no token ${symbol}`)
  return token
}

/** Where an owner's tokens lie. */
export const tokenAccount = (owner: string, { mint, program }: Token): string => tokenAccountOf(owner, mint, program!)
