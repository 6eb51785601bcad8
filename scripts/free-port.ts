/*
 * Finds a free port by listening on one after another, and throws after 500 failures.
 */
import { createServer } from 'node:net'

const isFree = (port: number) =>
  new Promise<boolean>((resolve) => {
    const probe = createServer()
    probe.once('error', () => resolve(false))
    // Answers only once the probe has let go.
    probe.listen(port, () => probe.close(() => resolve(true)))
  })

export async function nextFreePort(from: number): Promise<number> {
  for (let port = from; port < from + 500; port++) if (await isFree(port)) return port
  throw new Error(`No port is free between ${from} and ${from + 500}`)
}
