import { fromBase64, toBase64 } from '@/platform/base64'
import { CodedError } from '@/platform/coded-error'
import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { logLine, logWarning } from '@/platform/log'
import { loadSolana } from '@/platform/solana'
import { dynamicClient } from './client'
import { describeSponsorGas } from './fee-summary'
import { isSigned, markSignedForNoSponsorship, signatureBy } from './signature-slots'
import { findWalletForPayment } from './wallet-for-payment'
import { unlockForPayment, type Wallet } from './wallet-unlock'

/** What is signed for. Its name begins the codes of its failures. */
type Purpose = 'card_withdraw' | 'fiat_withdraw' | 'swap'

/** The person's wallet, ready to sign. */
export async function openWalletFor(purpose: Purpose, passcode: string, logName: string = purpose): Promise<Wallet> {
  const wallet = await findWalletForPayment()
  if (!wallet) throw new CodedError(`${purpose}_wallet_not_found`)
  const unlocked = await unlockForPayment(passcode)
  logLine(`[${logName}] unlock`, unlocked)
  if (unlocked !== 'ok') throw new CodedError(`${purpose}_wallet_locked`)
  return wallet
}

/** Signs a transaction that the backend has built completely. Both are in base64. `onSigning`: nothing speaks against it any more. */
export async function signPreparedWith(wallet: Wallet, purpose: Purpose, given: string, onSigning?: () => void): Promise<string> {
  const { PublicKey, VersionedTransaction } = await loadSolana()
  const transaction = VersionedTransaction.deserialize(fromBase64(given))
  const key = new PublicKey(wallet.address)
  const [payer] = transaction.message.staticAccountKeys
  if (payer && !payer.equals(key) && !isSigned(transaction.signatures[0])) {
    logWarning(`[${purpose}] sponsor signature missing`, payer.toBase58())
    throw new CodedError(`${purpose}_sponsor_signature_missing`)
  }
  onSigning?.()
  logLine(`[${purpose}] sponsor gas`, describeSponsorGas(transaction, key))
  markSignedForNoSponsorship(transaction, key)

  const signed = await lostAfter(REQUEST_LOST_AFTER_MS, dynamicClient.solana.getSigner({ wallet }).signTransaction(transaction))
  if (signatureBy(signed, key)) return toBase64(signed.serialize())
  const place = signed.message.staticAccountKeys.findIndex((one) => one.equals(key))
  logWarning(`[${purpose}] signature missing`, place, signed.signatures.length)
  throw new CodedError(`${purpose}_signature_missing`)
}

/** The same, with the wallet still closed, for money that leaves the card. */
export const signPreparedTransaction = async (given: string, passcode: string): Promise<string> =>
  signPreparedWith(await openWalletFor('card_withdraw', passcode), 'card_withdraw', given)
