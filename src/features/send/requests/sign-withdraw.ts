/*
 * Signs the transactions prepared for a payout and returns each hash with its signature in base58.
 * The wallet is opened once with the passcode and then shared by all signatures. Nothing is
 * submitted here.
 */
import bs58 from 'bs58'
import type { PreparedWithdraw } from '@/api'
import { CodedError } from '@/platform/coded-error'
import { logLine } from '@/platform/log'
import { loadSolana, type Solana } from '@/platform/solana'
import { dynamicClient, markSignedForNoSponsorship, openWalletFor, type Wallet } from '@/wallet'
import { signatureBy } from '@/wallet/signature-slots'

type Signable = PreparedWithdraw['signables'][number]
type SignedHash = { hash: string; signature: string }

/** Signs what the backend has prepared for a payout. Nothing has been sent yet. */
export async function signWithdrawSignables(signables: readonly Signable[], passcode: string): Promise<SignedHash[]> {
  const wallet = await openWalletFor('fiat_withdraw', passcode, 'withdraw')
  const solana = await loadSolana()
  // Keeps the order of the signables, and one failure rejects the whole call, so no partial list
  // is returned.
  return Promise.all(signables.map((signable) => sign(solana, wallet, signable)))
}

async function sign({ PublicKey, VersionedMessage, VersionedTransaction }: Solana, wallet: Wallet, { kind, message, hash, signer }: Signable): Promise<SignedHash> {
  if (kind !== 'solana:transaction') throw new CodedError(`fiat_withdraw_signing_unsupported_kind:${kind}`)
  const transaction = new VersionedTransaction(VersionedMessage.deserialize(bs58.decode(message)))
  markSignedForNoSponsorship(transaction, new PublicKey(wallet.address))
  const signed = await dynamicClient.solana.getSigner({ wallet }).signTransaction(transaction)
  // The signer may carry a "solana:" prefix; without a signer the wallet's own address is used.
  // The signature is looked up by that key.
  const signature = signatureBy(signed, new PublicKey(signer?.replace(/^solana:/, '') || wallet.address))
  // Logged before the check below, so a missing signature leaves a trace too.
  logLine('[withdraw] signed', { hash, isSigned: Boolean(signature) })
  if (!signature) throw new CodedError('fiat_withdraw_signature_missing')
  return { hash, signature: bs58.encode(signature) }
}
