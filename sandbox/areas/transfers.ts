/*
 * Sends money between wallets in two steps and reports on it afterwards. prepare checks the wish
 * and stores it with a blockhash; submit takes the signed transaction, compares it with the stored
 * transfer and hands it to the chain. From then on the transfer lives as movement rows, one for
 * each side that is a user, and the status and recipient figures are read from those rows. The
 * list of prepared transfers ties the two steps together by id and sender.
 */
import { createTransferCheckedInstruction } from '@solana/spl-token'
import { PublicKey, SystemProgram, TransactionMessage, type TransactionInstruction } from '@solana/web3.js'
import { fromUnits, isAmount, toUnits } from '../amounts'
import { Refusal, type Area, type Call } from '../area'
import { ChainError } from '../chain/chain-error'
import { tokenAccount } from '../chain/ledger'
import { readTransaction } from '../chain/signatures'
import { tokenOf, type Token } from '../chain/tokens'
import { keyNamed } from '../keys'
import { enterState, isUnderWay, SETTLING, spendable } from '../settling'
import type { Person, World } from '../world'
import { countTopUp } from './card-money'
import { isWithContact } from './contacts'
import { ownerOf, readAddress, totals, userWith, type Movement } from './movements'

/**
 * Stays in the list after submission, with isSubmitted set, so that a repeat is told apart from an
 * unknown id.
 */
type Prepared = {
  id: string
  /** The sender's id. */
  person: string
  recipient: string
  token: string
  /**
   * Decimal text in whole tokens, written back from the parsed units; paymentOf and submit turn it
   * into units again.
   */
  amount: string
  blockhash: string
  memo?: string
  isSubmitted: boolean
}

declare module '../world' {
  interface Common {
    preparedTransfers: Prepared[]
  }
}

function walletOf(person: Person): string {
  if (!person.wallet) throw new Refusal(409, 'You have no wallet yet.')
  return person.wallet.address
}

function resolve({ world, body }: Call) {
  if (body?.username !== undefined) {
    // People without a wallet are passed over, so walletOf finds one for whoever matches. The name
    // is put in small letters before it is compared.
    const person = userWith(world, ({ me, wallet }) => wallet && me.username === String(body.username).toLowerCase())
    return { recipientAddress: walletOf(person), recipientUsername: person.me.username }
  }
  const recipientAddress = readAddress(body?.solanaAddress)
  // An address that belongs to no user is still a valid recipient; it just has no username.
  return { recipientAddress, recipientUsername: ownerOf(world, recipientAddress)?.me.username }
}

function prepare({ world, person, body }: Call) {
  const senderAddress = walletOf(person)
  const recipientAddress = readAddress(body?.recipientAddress)
  if (recipientAddress === senderAddress) throw new Refusal(422, 'You cannot send money to yourself.')
  const token = tokenOf(body.token)
  if (!token) throw new Refusal(422, 'This token cannot be sent.')
  // Text that is no amount counts as 0 and meets the same refusal as a real zero. With 6 decimals,
  // "1.5" becomes 1500000 units.
  const units = isAmount(body.amount) ? toUnits(body.amount, token.decimals) : 0n
  if (units <= 0n) throw new Refusal(422, 'Enter an amount above 0.')
  // Preparing sets no money aside: with 10 to spend, two transfers of 7 both pass here, so submit
  // has to look again.
  if (units > spendable(world, person, token.symbol)) throw new Refusal(422, `You do not have enough ${token.symbol}.`)
  if (String(body.memo ?? '').length > 200) throw new Refusal(422, 'The note is too long.')

  // Kept with the transfer and sent to the client; handOver accepts no transaction built on
  // another blockhash.
  const blockhash = world.chain.blockhash()
  const transferId = world.nextId('transfer')
  world.common.preparedTransfers.push({
    id: transferId,
    person: person.id,
    recipient: recipientAddress,
    token: token.symbol,
    amount: fromUnits(units, token.decimals),
    blockhash,
    memo: body.memo,
    isSubmitted: false,
  })
  // What the client needs to build the transaction. The sponsor is named as fee payer, not the
  // sender.
  return { transferId, senderAddress, recipientAddress, mint: token.mint, feePayer: keyNamed('sponsor').address, blockhash }
}

/** The one instruction by which the money moves. */
function paymentOf(sender: string, { recipient, amount }: Prepared, token: Token): TransactionInstruction {
  const [from, to] = [new PublicKey(sender), new PublicKey(recipient)]
  const units = toUnits(amount, token.decimals)
  // A token without a program is the chain's own coin, which moves straight between the wallets.
  // Any other token moves between the token accounts of the two owners, with the sender's wallet
  // as the authority.
  if (!token.program) return SystemProgram.transfer({ fromPubkey: from, toPubkey: to, lamports: units })
  const [source, target] = [sender, recipient].map((owner) => new PublicKey(tokenAccount(owner, token)))
  return createTransferCheckedInstruction(source!, new PublicKey(token.mint), target!, from, units, token.decimals, [], token.program)
}

/**
 * Compares program, data and the accounts in their order. Signer and writable flags are left out:
 * a compiled message keeps them once per account for the whole transaction, so they can differ
 * from those of a freshly built instruction.
 */
const isSame = (a: TransactionInstruction, b: TransactionInstruction) =>
  a.programId.equals(b.programId) &&
  Buffer.from(a.data).equals(Buffer.from(b.data)) &&
  a.keys.map(({ pubkey }) => String(pubkey)).join() === b.keys.map(({ pubkey }) => String(pubkey)).join()

/** Hands the signed transaction to the chain, if it is the one that was prepared. */
function handOver(world: World, sender: string, prepared: Prepared, bytes: Buffer): string {
  const { message } = readTransaction(bytes).decoded
  const token = tokenOf(prepared.token)!
  const payment = paymentOf(sender, prepared, token)
  const { instructions, recentBlockhash } = TransactionMessage.decompile(message)
  // Exactly one instruction of the paying program is accepted and it must equal the expected
  // payment; two token transfers in one transaction are refused even if one of them is right.
  // Instructions of other programs may stand beside it.
  const payments = instructions.filter(({ programId }) => programId.equals(payment.programId))
  if (recentBlockhash !== prepared.blockhash || payments.length !== 1 || !isSame(payments[0]!, payment)) {
    throw new Refusal(400, 'This is not the transfer that was prepared.')
  }
  return world.chain.accept(bytes)
}

function submit({ world, person, body }: Call) {
  // Matched by owner too, so somebody else's transfer gets the same 404 as an unknown one.
  const prepared = world.common.preparedTransfers.find(({ id, person: owner }) => id === body?.transferId && owner === person.id)
  if (!prepared) throw new Refusal(404, 'There is no such transfer.')
  if (prepared.isSubmitted) throw new Refusal(400, 'This transfer has already been processed.')
  const sender = walletOf(person)
  // Looks at the balance as it is now, which may have changed since prepare.
  if (toUnits(prepared.amount, tokenOf(prepared.token)!.decimals) > spendable(world, person, prepared.token)) {
    throw new Refusal(400, 'InsufficientFunds: this money is on its way already.')
  }
  try {
    const signature = handOver(world, sender, prepared, Buffer.from(body.serializedTransaction ?? '', 'base64'))
    // Set once the chain has taken the transaction. If handOver throws, the transfer stays open
    // and can be submitted again under the same id.
    prepared.isSubmitted = true
    const rows = record(world, person, sender, prepared, signature)
    // The top-up is counted on confirmation, not on submission; a transaction that ends with an
    // error counts nothing.
    world.chain.whenConfirmed(signature, (err) => err || countTopUp(world, prepared.recipient, prepared.token, prepared.amount))
    // Both rows go into each new state together, so sender and recipient do not see different
    // outcomes. afterMs is stripped because it belongs to the timetable, not to a movement.
    world.follow('transfer', person, SETTLING, ({ afterMs: _, ...state }) => enterState(world, rows, state as Partial<Movement>), rows[0]!.id)
    return { signature, status: 'pending' }
  } catch (error) {
    // Refusals, such as the one from handOver, pass through with their own status; errors of the
    // chain become a 400.
    if (!(error instanceof ChainError)) throw error
    throw new Refusal(400, error.err === 'SignatureFailure' ? 'This transfer is not signed by everybody who has to.' : error.message)
  }
}

/** A row for each side that is a user. */
function record(world: World, person: Person, sender: string, { recipient, token, amount, memo }: Prepared, txSignature: string): Movement[] {
  const other = ownerOf(world, recipient)
  // Built once, so the two rows share id and signature. A lookup has to match the person as well
  // to get the right side.
  const common = { id: world.nextId('mv'), status: 'pending', amount, token, createdAt: world.time(), memo, txSignature } as const
  const rows: Movement[] = [{ ...common, person: person.id, type: 'p2p_send', counterpartyAddress: recipient, counterparty: other?.id }]
  if (other) rows.push({ ...common, person: other.id, type: 'p2p_receive', counterpartyAddress: sender, counterparty: person.id })
  world.common.movements.push(...rows)
  return rows
}

function statusOf({ world, person, params }: Call) {
  const row = world.common.movements.find(({ txSignature, person: owner }) => txSignature === params.signature && owner === person.id)
  if (!row) throw new Refusal(404, 'There is no such transfer.')
  // Whatever stage an unfinished row is in, the caller reads "pending"; its own status appears
  // once it is settled.
  return { status: isUnderWay(row) ? 'pending' : row.status, confirmed: row.status === 'completed', error: row.error }
}

function recipientStats({ world, person, query }: Call) {
  const { userId, username, address, contactId } = query
  // Exactly one of the four has to be given; none or two are refused.
  if ([userId, username, address, contactId].filter(Boolean).length !== 1) throw new Refusal(400, 'Ask for one recipient.')
  const user = userId || username ? userWith(world, ({ id, me }) => (userId ? id === userId : me.username === username?.toLowerCase())) : undefined
  const isWith = contactId
    ? isWithContact(person, contactId)
    : ({ counterparty, counterpartyAddress }: Movement) => (user ? counterparty === user.id : counterpartyAddress === address)
  // Just the caller's own rows count, so a transfer between two users is not added up twice.
  const between = world.common.movements.filter((row) => row.person === person.id && isWith(row))
  const side = (...types: Movement['type'][]) => totals(between.filter(({ type }) => types.includes(type)))
  // Payouts of the off_ramp type count as sent, beside transfers to people.
  return { sent: side('p2p_send', 'off_ramp'), received: side('p2p_receive') }
}

export const transfers: Area = {
  begin(common) {
    common.preparedTransfers = []
  },
  calls: {
    'POST /transfers/resolve': resolve,
    'POST /transfers/prepare': prepare,
    'POST /transfers/submit': submit,
    'GET /transfers/status/:signature': statusOf,
    'GET /transfers/recipient-stats': recipientStats,
  },
}
