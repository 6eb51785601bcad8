import { fromBase64, toBase64 } from '@/platform/base64'
import { logLine, logWarning } from '@/platform/log'
import { loadSolana } from '@/platform/solana'
import { dynamicClient } from './client'
import { describeSponsorGas } from './fee-summary'
import { isSigned, markSignedForNoSponsorship, signatureBy } from './signature-slots'
import { getSolWallet, unlockForPayment } from './wallet-unlock'

/** Signs a transaction that the backend has built completely. Both are in base64. */
export async function signPreparedTransaction(given: string, passcode: string): Promise<string> {
  const wallet = getSolWallet()
  if (!wallet) throw new Error('card_withdraw_wallet_not_found')
  const unlocked = await unlockForPayment(passcode)
  logLine('[wallet] signPreparedTransaction unlock', unlocked)
  if (unlocked !== 'ok') throw new Error('card_withdraw_wallet_locked')

  const { PublicKey, VersionedTransaction } = await loadSolana()
  const transaction = VersionedTransaction.deserialize(fromBase64(given))
  const key = new PublicKey(wallet.address)
  const [payer] = transaction.message.staticAccountKeys
  if (payer && !payer.equals(key) && !isSigned(transaction.signatures[0])) {
    logWarning('[wallet] signPreparedTransaction sponsor signature missing', payer.toBase58())
    throw new Error('card_withdraw_sponsor_signature_missing')
  }
  logLine('[wallet] signPreparedTransaction sponsor gas', describeSponsorGas(transaction, key))
  markSignedForNoSponsorship(transaction, key)

  const signed = await dynamicClient.solana.getSigner({ wallet }).signTransaction(transaction)
  if (signatureBy(signed, key)) return toBase64(signed.serialize())
  const place = signed.message.staticAccountKeys.findIndex((one) => one.equals(key))
  logWarning('[wallet] signPreparedTransaction signature missing', place, signed.signatures.length)
  throw new Error('card_withdraw_signature_missing')
}
