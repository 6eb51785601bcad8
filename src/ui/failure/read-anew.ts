import { endsWithin } from '@/platform/ends-within'

const LIMIT_MS = 10000

let connected: () => Promise<unknown> = async () => {}

/** What the app has read lies above the kit. Start-up hands over how all of it is read anew. */
export const connectReadAnew = (read: () => Promise<unknown>): void => void (connected = read)

/** Ends after a while, however long the answers take. */
export const readAnew = (): Promise<unknown> => endsWithin(LIMIT_MS, connected()).catch(() => {})
