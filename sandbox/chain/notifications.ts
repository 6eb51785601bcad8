/*
 * Answers signature subscriptions over a WebSocket that shares the HTTP server's port. Each
 * message is parsed, matched to one of two methods and passed through the front, and the action
 * runs only when the front calls back. Subscribing registers with the chain, whose confirmation
 * later sends one notification to the same socket. Ids still waiting for one are kept per
 * connection, while the counter behind them is shared by all connections.
 */
import type { IncomingMessage } from 'node:http'
import type { Server } from 'node:http'
import { WebSocketServer, type WebSocket } from 'ws'
import type { Front } from '../front'
import type { World } from '../world'
import type { RpcRequest } from './rpc'

/** The chain's WebSocket: tells once when a transaction is confirmed. */
export function notifySignatures(server: Server, world: World, front: Front): WebSocketServer {
  const sockets = new WebSocketServer({ server })
  // A taken port is the http server's matter.
  sockets.on('error', () => {})
  let count = 0
  sockets.on('connection', (socket: WebSocket, { headers }: IncomingMessage) => {
    const open = new Set<number>()

    const subscribe = (signature: string): number => {
      const subscription = ++count
      open.add(subscription)
      // After the answer that names the subscription.
      const tell = (err: unknown) =>
        setImmediate(() => {
          // Deleting the id is also the test: it gives false after an unsubscribe, so a later
          // confirmation sends nothing.
          if (!open.delete(subscription) || socket.readyState !== socket.OPEN || !world.chain.records.reachable) return
          const result = { context: { slot: world.chain.slot() }, value: { err } }
          socket.send(JSON.stringify({ jsonrpc: '2.0', method: 'signatureNotification', params: { result, subscription } }))
        })
      world.chain.whenConfirmed(signature, tell)
      return subscription
    }

    socket.on('message', async (data) => {
      const request = parse(String(data))
      const [first] = request?.params ?? []
      // Unsubscribing answers true even for an id that is unknown or already told.
      const act = { signatureSubscribe: () => subscribe(first), signatureUnsubscribe: () => open.delete(first) || true }[request?.method ?? '']
      if (!request || !act) return
      const path = `/${request.method}`
      const reply = await front.pass(
        { system: 'chain', method: 'WS', path, fullPath: path, query: {}, headers: headers as Record<string, string>, body: request },
        () => ({ jsonrpc: '2.0', id: request.id, result: act() }),
      )
      if (reply === 'drop') socket.terminate()
      else socket.send(reply.bytes)
    })
  })
  return sockets
}

function parse(text: string): RpcRequest | undefined {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
