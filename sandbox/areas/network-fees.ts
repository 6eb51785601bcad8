/*
 * Rebuilds a signed-in caller's transaction so that the sponsor account pays its fee, and keeps
 * the switches that alter this. The switches live in world.common.networkFees: begin sets them,
 * the PUT control merges new values in, and sponsor reads its mode on each call. In modes "on" and
 * "greedy" the transaction is decoded, checked, compiled again with the sponsor as payer, signed
 * by it and returned in base64.
 */
import { PublicKey, TransactionMessage, VersionedTransaction } from '@solana/web3.js'
import type { Area, OpenCall } from '../area'
import { ASSOCIATED_PROGRAM } from '../chain/token-accounts'
import { keyNamed } from '../keys'
import { setting } from '../offers'
import { refused } from './service'
import { signedIn } from './sign-in'
import { transactionOf } from './wallets'

/** Who pays what a transaction costs. */
type NetworkFees = {
  /** "greedy": what comes back sends other money than asked. */
  sponsor: 'on' | 'refuse' | 'unchanged' | 'empty' | 'greedy'
  exchangeSponsored: boolean
  sponsorSignature: boolean
  cardWithdrawalSponsored: boolean
  requiredSol: string
  /** Whatever the wallet holds. */
  sufficient?: boolean | null
}

declare module '../world' {
  interface Common {
    networkFees: NetworkFees
  }
}

/** The sponsor pays fees and token accounts, and nothing else leaves its hands. */
function sponsor(call: OpenCall) {
  signedIn(call)
  const { sponsor } = call.world.common.networkFees
  if (sponsor === 'refuse') throw refused(422, 'sponsorship_refused', 'The fee is not sponsored.')
  // Answers with the caller's own transaction, so the payer stays whoever it was and no sponsor
  // signature is added.
  if (sponsor === 'unchanged') return { transaction: call.body.transaction }
  if (sponsor === 'empty') return {}
  const { decoded } = transactionOf(call)
  const { message } = decoded
  const key = keyNamed('sponsor')
  const payerKey = new PublicKey(key.bytes)
  const { instructions, recentBlockhash } = TransactionMessage.decompile(message)
  // The sponsor's signature covers the whole message, so an instruction that names its account
  // could draw on it. Creating associated token accounts is the one exception, as the sponsor pays
  // for those too.
  const spends = instructions.some(({ programId, keys }) => !programId.equals(ASSOCIATED_PROGRAM) && keys.some(({ pubkey }) => pubkey.equals(payerKey)))
  if (spends) throw refused(422, 'sponsorship_refused', 'The sponsor pays for fees only.')
  // Changes the second data byte of the last instruction after the check above but before
  // compiling, so the sponsor's signature is valid for the altered message.
  if (sponsor === 'greedy') instructions.at(-1)!.data.set([0xff], 1)
  // Compiling with another payer yields a different message, so signatures made on the old one no
  // longer fit. They are not carried over: the other signers have to sign what comes back.
  const fresh = new TransactionMessage({ payerKey, instructions, recentBlockhash })
  const sponsored = new VersionedTransaction(message.version === 0 ? fresh.compileToV0Message() : fresh.compileToLegacyMessage())
  // The fee payer is the first account of a compiled message, so its signature belongs in slot 0.
  sponsored.signatures[0] = key.sign(sponsored.message.serialize())
  return { transaction: Buffer.from(sponsored.serialize()).toString('base64'), requestId: call.world.nextId('sponsorship') }
}

export const networkFees: Area = {
  begin(common, { chain }) {
    common.networkFees = { sponsor: 'on', exchangeSponsored: true, sponsorSignature: true, cardWithdrawalSponsored: true, requiredSol: '0.00001' }
    chain.setBalance(keyNamed('sponsor').address, 'SOL', '1000000')
  },
  auth: {
    'POST /solana/sponsorTransaction': sponsor,
  },
  controls: {
    'GET /network-fees': ({ world }) => world.common.networkFees,
    'PUT /network-fees': ({ world, body }) => Object.assign(world.common.networkFees, body),
  },
  // The PUT control uses Object.assign, so an option changes just the fields it names. That is why
  // "is counted" sends null: leaving the key out would let an earlier false stand.
  offers: ({ common: { networkFees: now } }) => ({
    Chain: [setting('Fees of transfers', 'PUT /network-fees', now, { 'the service pays': { sponsor: 'on' }, 'the sender pays': { sponsor: 'refuse' } })],
    Exchanges: [
      setting('Fees', 'PUT /network-fees', now, {
        'the backend pays': { exchangeSponsored: true, sponsorSignature: true },
        'the person pays': { exchangeSponsored: false },
        'nobody has signed for them': { exchangeSponsored: true, sponsorSignature: false },
      }),
      setting('SOL for them', 'PUT /network-fees', now, { 'is counted': { sufficient: null }, 'is missing': { sufficient: false } }),
    ],
  }),
}
