/*
 * Runs a real zustand store over a storage played in memory, to prove what persistedIn does when
 * reads and writes come late, are refused or are broken. Each test gives `open` its own answers
 * for getItem, changes the store, and mostly compares its marks with the texts that reached
 * `written`. Retries wait in real time, hence PATIENCE.
 */
import { expect, test, vi } from 'vitest'
import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { persistedIn } from './persisted-in'

/**
 * vi.mock is moved above the imports, so the function it hands out has to exist that early too.
 */
const { logWarning } = vi.hoisted(() => ({ logWarning: vi.fn() }))
vi.mock('./log', () => ({ logWarning }))

/**
 * Has to match what persistedIn writes to the letter, order of keys included, since the tests
 * compare texts.
 */
const stored = (marks: string[]) => JSON.stringify({ state: { marks }, version: 0 })

const PATIENCE = { timeout: 10_000 }

/**
 * Lets pending promises finish, yet ends long before the 500 ms until a retry.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve))

function open(getItem: () => Promise<string | null>) {
  const written: string[] = []
  const storage = { getItem, setItem: async (_: string, text: string) => void written.push(text), removeItem: async () => {} }
  const store = create<{ marks: string[] }>()(
    persist(
      () => ({ marks: [] as string[] }),
      persistedIn(storage, 'marks', { keep: ({ marks }) => ({ marks }), join: (kept, now) => ({ marks: [...(kept?.marks ?? []), ...now.marks] }) }),
    ),
  )
  return { store, written, storage }
}

test('a mark that is set before the device has answered joins the kept ones, there too', async () => {
  let answer = (_: string) => {}
  const { store, written } = open(() => new Promise((resolve) => (answer = resolve)))
  store.setState({ marks: ['new'] })
  expect(written).toEqual([])
  answer(stored(['old']))
  await vi.waitFor(() => expect(store.getState().marks).toEqual(['old', 'new']))
  expect(written).toEqual([stored(['old', 'new'])])
})

test('a record that could not be read is read again before anything is written, and joined', async () => {
  // Two refusals put the record about 1000 ms away, so both changes below come before it and end
  // in a single write.
  const answers = [() => Promise.reject(new Error('locked')), () => Promise.reject(new Error('locked')), async () => stored(['old'])]
  const { store, written } = open(() => answers.shift()!())
  await settled()
  store.setState({ marks: ['new'] })
  await settled()
  expect([store.getState().marks, written]).toEqual([['new'], []])
  store.setState({ marks: ['new', 'newer'] })
  await vi.waitFor(() => expect(store.getState().marks).toEqual(['old', 'new', 'newer']), PATIENCE)
  expect(written).toEqual([stored(['old', 'new', 'newer'])])
})

test('what is set while the first answer is still on its way to a refusal is kept all the same', async () => {
  let refuse = (_: Error) => {}
  const answers = [new Promise<never>((_, reject) => (refuse = reject)), Promise.resolve(stored(['old']))]
  const { store, written } = open(() => answers.shift()!)
  store.setState({ marks: ['new'] })
  refuse(new Error('locked'))
  await vi.waitFor(() => expect(written).toEqual([stored(['old', 'new'])]), PATIENCE)
})

test('a phone that stays locked is read once it is open, and the log has heard of it once', async () => {
  logWarning.mockClear()
  let tries = 0
  const { store } = open(async () => {
    // Tries 1 to 3 refuse and the fourth answers, after about 1500 ms.
    if ((tries += 1) < 4) throw new Error('locked')
    return stored(['old'])
  })
  await vi.waitFor(() => expect(store.getState().marks).toEqual(['old']), PATIENCE)
  expect(logWarning).toHaveBeenCalledTimes(1)
})

test('what the device has refused to keep is written once, in its latest state', async () => {
  const { store, written, storage } = open(async () => null)
  await settled()
  const refuse = vi.spyOn(storage, 'setItem').mockRejectedValue(new Error('locked'))
  store.setState({ marks: ['ada’s'] })
  // This makes the first record outdated: its retry finds that it is no longer the latest and
  // writes nothing.
  store.setState({ marks: [] })
  await settled()
  refuse.mockRestore()
  await vi.waitFor(() => expect(written).toEqual([stored([])]), PATIENCE)
})

test('a broken record is replaced', async () => {
  // Text that cannot be parsed counts as no record, so reading is over and the next change is
  // written at once.
  const { store, written } = open(async () => '{"state')
  await settled()
  store.setState({ marks: ['new'] })
  expect(written).toEqual([stored(['new'])])
})
