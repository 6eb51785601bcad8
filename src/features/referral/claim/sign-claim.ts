import bs58 from 'bs58'
import { beginRun } from '@/features/payments'
import { fromBase64 } from '@/platform/base64'
import { logLine } from '@/platform/log'
import { loadSolana } from '@/platform/solana'
import { describeSponsorGas, dynamicClient, findWalletForPayment, markSignedForNoSponsorship, unlockForPayment } from '@/wallet'
import { signatureBy } from '@/wallet/signature-slots'

export type ClaimSigningFailure = 'walletMissing' | 'walletLocked' | 'signatureMissing'

/** The device gave no signature. */
export class ClaimSigningError extends Error {
  // Written out, since a release build renames classes.
  override readonly name = 'ClaimSigningError'

  constructor(readonly failure: ClaimSigningFailure) {
    super(`Referral claim could not be signed: ${failure}`)
  }
}

/** The wallet's signature, in base58, of a message in base64. The service has built it and pays its fee, so it is signed as it came. */
export async function signClaimMessage(unsignedMessage: string, passcode: string): Promise<string> {
  const run = beginRun()
  const wallet = await findWalletForPayment()
  if (!wallet) throw new ClaimSigningError('walletMissing')
  if ((await unlockForPayment(passcode)) !== 'ok') throw new ClaimSigningError('walletLocked')

  const { PublicKey, VersionedMessage, VersionedTransaction } = await loadSolana()
  const transaction = new VersionedTransaction(VersionedMessage.deserialize(fromBase64(unsignedMessage)))
  const key = new PublicKey(wallet.address)
  logLine('[referral] sponsor gas', describeSponsorGas(transaction, key))
  markSignedForNoSponsorship(transaction, key)

  const signed = await run.step(() => dynamicClient.solana.getSigner({ wallet }).signTransaction(transaction))
  const signature = signatureBy(signed, key)
  const signerIndex = signed.message.staticAccountKeys.findIndex((one) => one.equals(key))
  logLine('[referral] claim message signed', { beneficiary: wallet.address, signerIndex, signatureSlots: signed.signatures.length })
  if (!signature) throw new ClaimSigningError('signatureMissing')
  return bs58.encode(signature)
}
