/*
 * Turns a prepared transfer into a signed transaction, paid by a sponsor if possible and by the
 * sender otherwise. The wallet is found and unlocked first, then one plan yields both variants.
 * The sponsor's answer has to pass several checks before the wallet signs it, and any failure
 * there leads to the variant that the sender pays. After signing, a sponsored transaction is
 * checked once more.
 */
import type { PublicKey, VersionedTransaction } from '@solana/web3.js'
import { fromBase64, toBase64 } from '@/platform/base64'
import { endsWithin } from '@/platform/ends-within'
import { logLine, logWarning } from '@/platform/log'
import { loadSolana, type Solana } from '@/platform/solana'
import { callDynamic } from './call-dynamic'
import { dynamicClient } from './client'
import { DynamicRequestError, type DynamicErrorCode } from './dynamic-error'
import { describeSponsorGas } from './fee-summary'
import { isSigned, markSignedForNoSponsorship, signatureBy } from './signature-slots'
import { isStillThePlan } from './sponsored-plan'
import { sponsorSolanaTransaction } from './sponsorship'
import { planTransfer, type TransferSigningRequest } from './transfer-transaction'
import { findWalletForPayment } from './wallet-for-payment'
import { unlockForPayment } from './wallet-unlock'

const OPERATION = 'signTransferTransaction'
/** The transfer's blockhash lives for about a minute, and the submission needs some of it. */
const LONGEST_SPONSORING_MS = 15000

const failure = (message: string, code: DynamicErrorCode = 'transactionFailed') => new DynamicRequestError({ code, operation: OPERATION, message })

/** Builds and signs a transfer that the backend has prepared. Gives the transaction in base64; nothing has been sent yet. */
export async function signTransferTransaction(request: TransferSigningRequest): Promise<string> {
  const { prepared, amountBaseUnits, passcode } = request
  const wallet = await findWalletForPayment()
  // Thrown outside callDynamic, so this failure reaches the caller just as it is built here.
  if (!wallet) throw failure('No embedded Solana wallet found', 'walletNotFound')
  logLine('[wallet] signTransferTransaction start', wallet.address, prepared.senderAddress, prepared.mint, String(amountBaseUnits))

  return callDynamic(OPERATION, async () => {
    const unlocked = await unlockForPayment(passcode)
    logLine('[wallet] unlock result:', unlocked)
    // Anything but 'ok' ends the transfer before a plan is made or a sponsor asked.
    if (unlocked !== 'ok') throw failure('Failed to unlock embedded Solana wallet with app passcode')

    const solana = await loadSolana()
    // The last two are functions: a variant is built when it is called for, and the one paid by
    // the sender not at all if sponsoring succeeds.
    const { sender, withPreparedPayer, paidBySender } = await planTransfer(solana, dynamicClient.solana.getConnection('confirmed'), request)
    const sponsored = await sponsoredOrNot(solana, withPreparedPayer(), sender)
    const transaction = sponsored ?? paidBySender()
    // Has to happen before signing, as it fills the sender's slot with a mark that the real
    // signature then replaces. A sponsored transaction already has its payer and goes without the
    // mark.
    if (!sponsored) markSignedForNoSponsorship(transaction, sender)
    logLine('[transfer] sponsor gas', describeSponsorGas(transaction, sender))

    // The signer gives back a copy; the transaction here may stay unsigned.
    const signed = await dynamicClient.solana.getSigner({ wallet }).signTransaction(transaction)
    // Looks at the copy that came back, not at what was handed in: the payer must still be
    // somebody else, and the sender's own slot must be filled.
    if (sponsored && (isPaidBy(signed, sender) || !signatureBy(signed, sender))) throw failure('Sender did not sign the sponsored transaction')
    const { staticAccountKeys, compiledInstructions } = signed.message
    logLine('[wallet] signed', staticAccountKeys.map(String), signed.signatures.length, compiledInstructions.length)
    return toBase64(signed.serialize())
  })
}

/**
 * In a Solana message the first static key pays the fee. A message without keys counts as not paid
 * by this key.
 */
const isPaidBy = ({ message }: VersionedTransaction, key: PublicKey): boolean => Boolean(message.staticAccountKeys[0]?.equals(key))

/** Sponsorship is a favour: without it, for whatever reason, the sender pays and nobody hears of it. */
async function sponsoredOrNot(solana: Solana, unsigned: VersionedTransaction, sender: PublicKey): Promise<VersionedTransaction | undefined> {
  try {
    // The promise is kept, so it can first be timed and then read below. Awaiting it again sends
    // no second request, and if it was rejected, the error ends in the catch.
    const answer = sponsorSolanaTransaction(toBase64(unsigned.serialize()))
    if (!(await endsWithin(LONGEST_SPONSORING_MS, answer))) throw failure('The sponsor did not answer')
    const sponsored = solana.VersionedTransaction.deserialize(fromBase64(await answer))
    const { signatures, message } = sponsored
    logLine('[sponsor] sponsored tx', {
      staticKeys: message.staticAccountKeys.map(String),
      senderStillFeePayer: isPaidBy(sponsored, sender),
      feePayerSignatureEmpty: !isSigned(signatures[0]),
      signatureSlots: signatures.length,
    })
    // Both are needed: a new payer without a signature could not be submitted, and a signature in
    // the first slot proves nothing if the sender still pays. Like the other failures in this
    // block, it is caught below and leads to undefined.
    if (isPaidBy(sponsored, sender) || !isSigned(signatures[0])) throw failure('Transaction was not sponsored (fee payer unchanged or unsigned)')
    // Compared before the wallet signs, because a signature covers the whole message, including
    // whatever the sponsor may have put in.
    if (!isStillThePlan(solana, sponsored, unsigned, sender)) throw failure('The sponsor has changed the transaction')
    return sponsored
  } catch (error) {
    const { name, code, apiCode, status, message, cause } = error as DynamicRequestError
    logWarning('[wallet] sponsorship failed, falling back to sender-paid tx', { name, code, apiCode, status, message, cause: String(cause) })
    return undefined
  }
}
