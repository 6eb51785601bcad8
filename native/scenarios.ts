/*
 * Holds the walks through the app, each under the name by which it is chosen and reported. A walk
 * gets a World and acts through its person, reaching for the phone or the sandbox where a person
 * could not. It fails by throwing, which a step that does not succeed is relied on to do. Shared
 * openings such as comeHome bring the app to a known page first. After a restart the walk must go
 * on with the new World, since the old one belongs to a phone that is off.
 */
import { pause, type Person } from './person'
import type { Phone } from './phone'

const KEYBOARD_HEIGHT = 336

export type World = {
  phone: Phone
  person: Person
  /** Ends the app and starts it again on the same device. */
  restart: () => World
  /** One of the sandbox's controls. */
  ask: <Answer>(path: string, method?: string, body?: object) => Promise<Answer>
}

async function enterByMail({ person, ask }: World, way: string, address: string): Promise<void> {
  await person.press(way)
  await person.type('name@example.com', address)
  await person.press('Continue')
  // The mailbox is asked only after the app has moved on to the code, since before that the mail
  // may not have been sent.
  await person.sees('One-time code')
  const [mail] = await ask<{ code: string }[]>(`/mailbox?to=${address}`)
  await person.type('One-time code', mail!.code)
}

async function comeHome(world: World, address: string): Promise<void> {
  const { person } = world
  await enterByMail(world, 'Log In', address)
  await person.sees('Create passcode')
  // Six digits typed twice, to choose the passcode and to repeat it. A later start asks for them
  // once, as 123456.
  await person.typePasscode('123456123456')
  await person.press('Not now')
  await person.sees('Portfolio')
  // What home proposes to some comes a little later.
  await pause(1000)
  // Not everybody gets the proposal, so after the pause it is looked for once and not waited for.
  if (person.isThere('Later')) await person.press('Later')
}

async function sendFiveToBob({ person, ask }: World): Promise<void> {
  await person.press('Send')
  await person.press('Bob Finch')
  await person.type('$', '5')
  await person.press('Continue')
  await person.slideUp('Slide up to send')
  await person.sees('You sent')
  // Asks the service and not the screen, so a message of success without a payment fails. The
  // amount must be exactly 5, which holds only if Bob began with nothing.
  const { balances } = await ask<{ balances: Record<string, string> }>('/people/bob')
  if (balances.USDC !== '5') throw new Error(`Bob, who had nothing, has ${JSON.stringify(balances)}`)
}

/** The page's keyboard leaves as the picker comes, and moves nothing there. The picker's own lies over its window, which makes way. */
async function chooseAboveKeyboard({ phone, person }: World): Promise<void> {
  // The field is looked up anew each time, so the room is measured for where it lies at that
  // moment.
  const room = async () => phone.roomBelow(await person.sees('Search', phone.isField))
  await person.press('United States of America +1')
  // Ten looks, 50 ms apart, cover about half a second. The room must be 0 at every one, as a
  // single look could miss a brief jump.
  for (let look = 0; look < 10; look++, await pause(50)) if (await room()) throw new Error(`The picker leaves ${await room()} free for a keyboard that goes`)
  await person.type('Search', 'United States of')
  // Here the room may grow step by step, so only the end counts: it must reach exactly 336 within
  // ten seconds.
  for (const end = Date.now() + 10_000; (await room()) !== KEYBOARD_HEIGHT; await pause(50)) {
    if (Date.now() > end) throw new Error(`The picker leaves ${await room()} free for its keyboard of ${KEYBOARD_HEIGHT}`)
  }
  await person.press('United States of America')
  await person.seesNoMore('Select country')
}

/** A camera's frame, as the sensor lies: a bright page on a grey table, too far away. It is made where frames are read. */
function smallPage({ ArrayBuffer, Uint8Array }: typeof globalThis): object {
  // A row takes 1344 bytes for 1280 pixels, so 64 bytes at its end are padding. Pixels must be
  // reached by bytesPerRow: the page's first, at x 440 and y 130, is byte 130 * 1344 + 440 =
  // 175160. Counting by width would slant the picture.
  const [width, height, bytesPerRow] = [1280, 960, 1344]
  const buffer = new ArrayBuffer(bytesPerRow * height)
  const bytes = new Uint8Array(buffer).fill(70)
  // The page is 400 by 700 pixels, under a quarter of the frame. Two of every eleven pixels in a
  // row are darker, like print: at y 130, x 440 leaves 7 and becomes 205, while x 447 leaves 1 and
  // becomes 120.
  for (let y = 130; y < 830; y++) for (let x = 440; x < 840; x++) bytes[y * bytesPerRow + x] = (x * 7 + y * 13) % 11 < 2 ? 120 : 205
  return { width, height, getPlanes: () => [{ bytesPerRow, getPixelBuffer: () => buffer }], dispose() {} }
}

export const scenarios: Record<string, (world: World) => Promise<void>> = {
  async 'first page'({ person }) {
    await person.sees('Log In')
    await person.sees('Sign Up')
    // Errors are read when the scenario ends, so whatever goes wrong in this second still counts.
    await pause(1000)
  },

  async 'sign-up'(world) {
    const { person } = world
    await enterByMail(world, 'Sign Up', 'john@new.example')
    await person.press('I have an access code')
    await person.type('e.g. ABCDEF12', 'ulvera-26')
    await person.sees('Code recognized')
    await person.press('Continue')
    await person.type('First name', 'John')
    await person.type('Last name', 'Doe')
    await person.type('Ulvera tag', 'johnny_doe')
    await pause(1000)
    await person.press('Continue')
    await person.sees('Create passcode')
    await person.typePasscode('123456123456')
    await person.press('Enable Face ID')
    await person.press('Enable passkeys')
    await person.sees('Portfolio')
  },

  async 'a later start'(world) {
    await comeHome(world, 'ada@ulvera.example')
    const { person } = world.restart()
    await person.sees('Enter passcode')
    await person.typePasscode('123456')
    await person.sees('Portfolio')
  },

  async 'a passcode that somebody else would choose'(world) {
    await enterByMail(world, 'Log In', 'ada@ulvera.example')
    await world.person.sees('Create passcode')
    // The mail code has already given the wallet page a session, which outlives the restart.
    // Without a chosen passcode the app must still begin at the login.
    const { person } = world.restart()
    await person.sees('Log In')
  },

  /** On a phone the SDK tells only of the first load that fails. */
  async 'a start in a lift'(world) {
    await comeHome(world, 'ada@ulvera.example')
    // Set before the restart, because the page asks for its load as soon as it is opened.
    await world.ask('/auth', 'PUT', { load: 'failed' })
    const { person } = world.restart()
    await person.sees("We can't reach our service right now.")
    // There is no second restart: the app that showed the message has to find its way to the
    // passcode by itself.
    await world.ask('/auth', 'PUT', { load: 'ready' })
    await person.sees('Enter passcode')
  },

  /** The app lives on, and what is signed waits for the page. */
  async 'a payment in a lift, without the memory for its page'(world) {
    await comeHome(world, 'ada@ulvera.example')
    const { phone, ask } = world
    // Set before the page is ended, so that the load which follows is the one to meet it.
    await ask('/auth', 'PUT', { load: 'failed-once' })
    phone.endPageIn(phone.findView(({ viewName }) => viewName === 'RNCWebView')!)
    await sendFiveToBob(world)
  },

  async '$5 from ada to bob'(world) {
    const { ask } = world
    // Until home is there, the service cannot tell of her wallet.
    const { id } = await ask<{ id: string }>('/rules', 'POST', { method: 'GET', path: '*/wallets', status: 503, times: 0 })
    await comeHome(world, 'ada@ulvera.example')
    await ask(`/rules/${id}`, 'DELETE')
    await sendFiveToBob(world)
  },

  async "bob's passport"(world) {
    const { phone, person } = world
    await comeHome(world, 'bob@ulvera.example')
    for (const step of ['Profile', 'Account', 'Bank Transfers', 'Verify in the app', 'Continue', 'Approve all', 'Continue']) await person.press(step)
    await person.type('SSN', '123-45-6789')
    await person.press('Continue')
    await person.press('Enter address manually')
    await person.type('Postal code', '78701')
    await person.type('Town or city', 'Austin')
    await person.type('Street address', '1 Elm Street')
    await person.press('Continue')
    // Typed as digits alone: 05, 03 and 1990 make the fifth of March.
    await person.type('dd.mm.yyyy', '05031990')
    await person.press('Continue')
    await person.sees('Full name')
    await person.press('Continue')
    // One digit is enough to bring up the page's keyboard, which chooseAboveKeyboard needs to see
    // leave. The whole number follows once the country is chosen.
    await person.type('Phone number', '2')
    await chooseAboveKeyboard(world)
    await person.type('Phone number', '2025550123')
    await person.press('Continue')
    await person.press('Passport')
    await person.sees('Take photo')
    // The advice depends on frames that keep coming, so one is shown every 150 ms until it
    // appears. The timer is cleared even when the wait fails, or it would go on into the next
    // scenario.
    const camera = setInterval(() => phone.showFrame(smallPage(phone.interfaceThread)), 150)
    await person.sees('Move a little closer.').finally(() => clearInterval(camera))
    await person.press('Take photo')
    await person.press('Use this photo')
    await person.sees('Occupation')
  },
}
