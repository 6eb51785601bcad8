/*
 * Sends a transaction to the sponsor endpoint with the signed-in user's token and returns the one
 * in the answer. A missing token or an answer without a transaction fails under the same error
 * code. A rejected request is first logged in summary, then thrown on unchanged to callDynamic.
 */
import { logLine, logWarning } from '@/platform/log'
import { callDynamic } from './call-dynamic'
import { dynamicClient, environmentId } from './client'
import { DynamicRequestError } from './dynamic-error'

const OPERATION = 'sponsorTransaction'

const failure = (message: string) => new DynamicRequestError({ code: 'walletNotFound', operation: OPERATION, message })

/** Asks the service to pay the network fee. Both transactions are in base64; what comes back is signed by the sponsor as it stands. */
export const sponsorSolanaTransaction = (transaction: string): Promise<string> =>
  callDynamic(OPERATION, async () => {
    const { token } = dynamicClient.auth
    if (!token) throw failure('No Dynamic auth token — user is not authenticated')
    const answer = await dynamicClient.rest.sponsorTransaction(environmentId, transaction, token).catch(async (error: unknown) => {
      logWarning('[sponsor] sponsorSVMTransaction failed', { ...(await describeRefusal(error)), txBytes: transaction.length })
      throw error
    })
    logLine('[sponsor] sponsorSVMTransaction response', JSON.stringify(answer))
    if (!answer?.transaction) throw failure('Sponsor endpoint returned no transaction (is SVM gas sponsorship enabled?)')
    return answer.transaction
  })

type Refusal = { status?: number; statusText?: string; url?: string; clone?: () => { text: () => Promise<string> } }

async function describeRefusal(error: unknown) {
  // Object() makes even a thrown null or string destructurable, so describing it cannot fail here.
  const { name, message, response, ...rest } = Object(error) as { name?: string; message?: string; response?: Refusal }
  // Without a response property, the thrown value is itself read as the response.
  const { status, statusText, url, clone } = response ?? (Object(error) as Refusal)
  // Taken out by destructuring, clone has lost its receiver, hence call(). Reading a copy leaves
  // the original body unread, and an unreadable one counts as empty.
  const body =
    clone &&
    (await clone
      .call(response ?? error)
      .text()
      .catch(() => ''))
  return { status, statusText, url, bodyLength: body?.length, errorName: name, errorMessage: message, errorKeys: Object.keys(rest), error: String(error) }
}
