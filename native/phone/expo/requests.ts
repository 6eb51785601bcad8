/*
 * Carries `fetch` over to the host and its answer back. The app creates a response, passes it to a
 * request, and `start` fills that same object once the host has answered. The whole body arrives
 * with the answer, so streaming has nothing left to wait for.
 */
import { host, type Answer } from '../host'
import { SharedObject } from './emitters'

type Answered = Exclude<Answer, { error: string }>

class NativeResponse extends SharedObject {
  declare answer?: Answered
  bodyUsed = false
  redirected = false
  get _rawHeaders() {
    return this.answer?.headers.map(([name, value]) => [name, value]) ?? []
  }
  get status() {
    // Until an answer has come, the getters give neutral values such as -1 instead of throwing.
    return this.answer?.status ?? -1
  }
  get statusText() {
    return this.answer?.statusText ?? ''
  }
  get url() {
    return this.answer?.url ?? ''
  }
  take() {
    // Each way of reading the body passes through here and marks it as used. This requires that
    // `start` has resolved, as there is no answer before.
    this.bodyUsed = true
    return this.answer!
  }
  /** All of it has come already. */
  async startStreaming() {
    return this.take().bytes
  }
  async arrayBuffer() {
    return this.take().bytes.buffer
  }
  async text() {
    return this.take().text
  }
}

class NativeRequest extends SharedObject {
  constructor(readonly response: NativeResponse) {
    super()
  }
  start(url: string, { method, headers }: { method: string; headers: [string, string][] }, body: Uint8Array | null) {
    return new Promise((resolve, reject) =>
      host.send({ url, method, headers, body: body ?? undefined }, (answer) => {
        if (answer.error !== undefined) return reject(new Error(answer.error))
        // The answer is stored before the promise resolves, so whoever awaited it can read the
        // status at once.
        this.response.answer = answer
        resolve(this.response)
      }),
    )
  }
  async cancel() {}
}

/** The requests of `fetch`. */
export const ExpoFetchModule = { NativeResponse, NativeRequest }
