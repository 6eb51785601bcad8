/**
 * Stands in for `rpc-websockets`, whose licence a closed app can hardly keep. The chain's library makes one of these
 * with every connection, and opens it only to be told of news, so whoever waits for some has to ask.
 */
export class CommonClient {
  on() {}
  connect() {}
  close() {}
}
