/*
 * Starts the sandbox on the port given as first argument, else 4700, and closes it before exiting
 * on a signal.
 */
import { startSandbox } from '.'

const sandbox = await startSandbox({ port: Number(process.argv[2] ?? 4700), webOrigin: process.env.WEB_ORIGIN })

console.log(`
  Backend    ${sandbox.apiUrl}
  Chain      ${sandbox.rpcUrl}
  Controls   ${sandbox.controlUrl}
`)

for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void sandbox.close().then(() => process.exit(0)))
