/*
 * Takes requests from React Native's networking module to the host and brings the answers back as
 * device events. Both systems' forms of `sendRequest` end in `send`, and the id in each event
 * tells the app which request it belongs to.
 */
import { host, isAndroid } from '../host'
import { emit } from '../shell'

type Body = { string?: string; base64?: string } | undefined
type Asked = { method: string; url: string; headers: Record<string, string>; data: Body; responseType: string }

let lastId = 0

function send(id: number, { method, url, headers, data, responseType }: Asked): void {
  // Base64 goes before a string. `atob` gives one character per byte, with a code from 0 to 255,
  // so the codes can be taken as the bytes.
  const body = data?.base64 === undefined ? data?.string : Uint8Array.from(atob(data.base64), (sign) => sign.charCodeAt(0))
  host.send({ method, url, headers: Object.entries(headers), body }, (answer) => {
    // A failed request gets this event alone. Otherwise completion must come last, as
    // `XMLHttpRequest` stops listening after it.
    if (answer.error !== undefined) return void emit('didCompleteNetworkResponse', [id, answer.error, false])
    emit('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), answer.url])
    emit('didReceiveNetworkData', [id, responseType === 'base64' ? answer.base64 : answer.text])
    emit('didCompleteNetworkResponse', [id, null, false])
  })
}

type AndroidArguments = [method: string, url: string, id: number, headers: [string, string][], data: Body, responseType: string]

/** The requests of `XMLHttpRequest`. */
export const requestModules = {
  Networking: {
    // Android takes its arguments one by one, an iPhone in one object.
    sendRequest: isAndroid
      ? (...[method, url, id, headers, data, responseType]: AndroidArguments) => send(id, { method, url, headers: Object.fromEntries(headers), data, responseType })
      : (asked: Asked, tellId: (id: number) => void) => {
          // The app has to know the id before the first event comes, or it could not match the
          // two.
          tellId(++lastId)
          send(lastId, asked)
        },
  },
  BlobModule: {
    getConstants: () => (isAndroid ? { BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'example.ulvera.app.blobs' } : { BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
  },
}
