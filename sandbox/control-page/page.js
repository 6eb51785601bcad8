/**
 * Draws the control page and keeps it current. After a press, a choice of person and about once a
 * second, look() fetches the overview into `now`, and draw() renews the parts whose data has
 * changed. Settings, buttons and rule removals go through press(), which sends the call, notes the
 * outcome and looks again. The chosen person, the request kind and what is unfolded live in module
 * variables, so they outlast the elements.
 */
const get = (id) => document.getElementById(id)
const { webOrigin, accessCode, passcode, calls } = JSON.parse(get('facts').textContent)

function make(tag, props = {}, ...children) {
  const { className, ...rest } = props
  const element = Object.assign(document.createElement(tag), className ? { className } : {})
  // A name that the element has as a property is assigned, so handlers stay functions and booleans
  // stay booleans; others, such as aria-label, become attributes.
  for (const [name, value] of Object.entries(rest)) {
    if (name in element) element[name] = value
    else element.setAttribute(name, value)
  }
  // Failed conditions leave false, undefined or empty text among the children; these are dropped,
  // but a 0 is shown.
  element.append(...children.filter((child) => child || child === 0))
  return element
}
const soft = (text) => make('span', { className: 'soft' }, text)

/**
 * Takes method and path as one string, such as 'DELETE /rules/3'. fetch refuses a GET with a body,
 * so none is sent there, while other methods send at least {}. An empty answer reads as null, and
 * text that is not JSON throws.
 */
async function send(call, body) {
  const [method, path] = call.trim().split(/\s+/)
  const answer = await fetch(path, { method, headers: { 'Content-Type': 'application/json' }, body: method === 'GET' ? undefined : JSON.stringify(body ?? {}) })
  const text = await answer.text()
  return { ok: answer.ok, value: text ? JSON.parse(text) : null }
}

let noteTimer
function note(text) {
  get('note').textContent = text
  // Without this, the timer of an earlier note would wipe the new one too soon.
  clearTimeout(noteTimer)
  noteTimer = setTimeout(() => (get('note').textContent = ''), 4000)
}

async function press(label, call, body) {
  const { ok, value } = await send(call, body)
  note(ok ? `Done: ${label}` : (value?.message ?? `Refused: ${label}`))
  await look()
}

// Settings and presses, as the areas of the world offer them

function drawSetting({ label, call, choices }) {
  const choose = (choice) => press(`${label} ${choice.label}`, call, choice.body)
  // Three labels of 16 characters make exactly 48 and still get buttons; one character or one
  // choice more turns them into a select.
  const isLong = choices.length > 3 || choices.map((choice) => choice.label).join('').length > 48
  const now = choices.findIndex(({ isNow }) => isNow)
  const select = () => {
    const options = choices.map((choice, place) => make('option', { value: place, selected: place === now }, choice.label))
    // If no choice fits the present state, a disabled option stands for it; otherwise the browser
    // would show the first choice as if it were set.
    if (now < 0) options.unshift(make('option', { value: -1, selected: true, disabled: true }, 'something else'))
    return make('select', { 'aria-label': label, onchange: (event) => choose(choices[event.target.value]) }, ...options)
  }
  const buttons = () => choices.map((choice) => make('button', { ariaPressed: String(choice.isNow), onclick: () => choose(choice) }, choice.label))
  return make(
    'div',
    { className: 'line' },
    make('span', { className: 'label' }, label),
    isLong ? select() : make('div', { className: 'choices', role: 'group', 'aria-label': label }, ...buttons()),
  )
}

/**
 * Offers with choices become settings, the others share one row of buttons. Without any such
 * button the last item is false, which callers have to filter out or pass over.
 */
function drawOffers(offers) {
  const presses = offers.filter(({ choices }) => !choices)
  const buttons = presses.map(({ label, call, body }) =>
    make('button', { title: `${call} ${body ? JSON.stringify(body) : ''}`, onclick: () => press(label, call, body) }, label),
  )
  return [...offers.filter(({ choices }) => choices).map(drawSetting), buttons.length > 0 && make('div', { className: 'presses' }, ...buttons)]
}

// People

let chosen = decodeURIComponent(location.hash.slice(1)) || 'ada'

/**
 * Folds the letters into a hue below 360 that stays the same for a name: 'a' gives 7 * 31 + 97 =
 * 314.
 */
const hueOf = (name) => [...name].reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7) % 360
const face = (name) => make('span', { className: 'face', style: `--hue: ${hueOf(name)}`, ariaHidden: 'true' }, name[0].toUpperCase())

function choose(name) {
  chosen = name
  // Keeps the name in the address for a reload, without adding a step to the browser's history for
  // each person looked at.
  history.replaceState(null, '', `#${encodeURIComponent(name)}`)
  return look()
}

function drawSomeone({ name, brief }) {
  const words = make('span', { className: 'words' }, make('span', {}, name), brief.length > 0 && soft(brief.join(' · ')))
  return make('button', { className: 'someone', ariaCurrent: String(name === chosen), title: brief.join(' · '), onclick: () => choose(name) }, face(name), words)
}

/**
 * Name of the person whose whole state is unfolded, or empty for none. drawPerson() reads it to
 * unfold and fetch the state again after a redraw.
 */
let stateShown = ''

function drawPerson({ name, firstName, lastName, username, email, address, balances, offers }) {
  const signIn = `${webOrigin}/sign-in-as/${encodeURIComponent(name)}`
  const state = make('pre', { hidden: stateShown !== name })
  const fill = async () => (state.textContent = JSON.stringify((await send(`GET /people/${encodeURIComponent(name)}`)).value, null, 2))
  if (stateShown === name) void fill()
  const toggle = () => {
    state.hidden = !state.hidden
    stateShown = state.hidden ? '' : name
    if (!state.hidden) void fill()
  }
  const held = Object.entries(balances ?? {}).map(([symbol, amount]) =>
    make('span', {}, make('b', {}, Number(amount).toLocaleString('en', { maximumFractionDigits: 9 })), ' ', soft(symbol)),
  )
  return [
    make(
      'div',
      { className: 'who' },
      face(name),
      make(
        'div',
        {},
        make('h2', {}, [firstName, lastName].filter(Boolean).join(' ') || name),
        make('div', { className: 'soft names' }, username && soft(`@${username}`), email && soft(email)),
      ),
      make(
        'div',
        { className: 'actions' },
        make('a', { className: 'button primary', href: `${signIn}?known-device`, target: 'ulvera', title: `Signed in, with the passcode ${passcode}` }, 'Sign in'),
      ),
    ),
    make('div', { className: 'balances', title: address ?? '' }, ...(held.length ? held : [soft(address ? 'An empty wallet' : 'No wallet')])),
    ...drawOffers([...offers, { label: 'Whole state', isToggle: true }]).map((element) => {
      // 'Whole state' has no call; it is listed as an offer only to get a button beside the
      // others. That button is found by its text and given the toggle as its handler.
      const button = element && [...element.querySelectorAll('button')].find((one) => one.textContent === 'Whole state')
      if (button) Object.assign(button, { onclick: toggle, title: '' })
      return element
    }),
    state,
  ]
}

// Mailbox

const copy = (code) => navigator.clipboard.writeText(code).then(() => note(`${code} is copied`))

const drawMail = ({ to, code, purpose }) =>
  make('button', { className: 'mail', title: 'Copy the code', onclick: () => copy(code) }, make('span', { className: 'to' }, to), soft(purpose), make('b', {}, code))

// Requests

const KINDS = {
  All: () => true,
  Changes: ({ method }) => method !== 'GET',
  Trouble: ({ status, lost }) => status >= 400 || lost,
}
let kind = 'All'
const opened = new Set()
const BASES = { referral: 'partner', auth: 'auth', hosted: 'hosted', chain: 'chain' }

/** The same question asked again and again is one row. */
function withoutRepeats(requests) {
  const rows = []
  for (const request of requests) {
    const last = rows.at(-1)
    // Only a GET directly after its like in the given list is folded. The list runs from newest to
    // oldest, so a row keeps the id and time of the newest: three equal reads become one row with
    // times 3.
    const isSame = last && request.method === 'GET' && ['method', 'path', 'person', 'status', 'lost'].every((field) => last[field] === request[field])
    if (isSame) last.times++
    else rows.push({ ...request, times: 1 })
  }
  return rows
}

function drawRequest({ id, at, system, method, path, person, status, lost, ms, times }) {
  const isBad = status >= 400 || lost
  // Status 200 with lost 'drop' reads '200 cut off'; with neither, '…' shows that the outcome is
  // still open.
  const outcome = [status ?? (lost ? '' : '…'), lost && { drop: 'cut off', hang: 'no answer', replaced: 'replaced' }[lost]].filter(Boolean).join(' ')
  const inside = make('div')
  const fill = async () => {
    const { value } = await send(`GET /requests/${id}`)
    const part = (title, content) =>
      content === undefined || content === null || content === ''
        ? []
        : [make('h3', {}, title), make('pre', {}, typeof content === 'string' ? content : JSON.stringify(content, null, 2))]
    const asked = Object.keys(value.query ?? {}).length ? value.query : undefined
    inside.replaceChildren(...part('Query', asked), ...part('Sent', value.body), ...part('Answered', value.answer))
  }
  // Browsers also fire this event for an element made with open already set, so an unfolded
  // request fetches its content again after a redraw.
  const toggle = () => {
    if (!details.open) return void opened.delete(id)
    opened.add(id)
    void fill()
  }
  const details = make(
    'details',
    { className: 'call', open: opened.has(id), ontoggle: toggle },
    make(
      'summary',
      { title: `${ms ?? '…'} ms` },
      soft(at.slice(11, 19)),
      make('span', { className: `method ${KINDS.Changes({ method }) ? 'changes' : ''}` }, method),
      make('span', { className: 'path' }, BASES[system] ? soft(BASES[system]) : '', path, times > 1 && make('span', { className: 'times' }, `×${times}`)),
      soft(person ?? ''),
      make('span', { className: `status ${isBad ? 'bad' : 'soft'}` }, outcome),
    ),
    inside,
  )
  return details
}

function drawKinds() {
  get('kinds').replaceChildren(
    ...Object.keys(KINDS).map((name) => make('button', { ariaPressed: String(name === kind), onclick: () => ((kind = name), drawKinds(), draw()) }, name)),
  )
}

// The page

const shown = {}
/** Draws only what has changed, so that nothing moves under the pointer. */
function show(id, value, elements) {
  // Values are compared as JSON, so the value must hold what the drawing depends on: `chosen` is
  // passed with the people so that a new choice redraws the list. The elements come as a function,
  // so nothing is built when nothing changed.
  const text = JSON.stringify(value)
  if (shown[id] === text) return
  shown[id] = text
  get(id).replaceChildren(...elements().filter(Boolean))
}
const list = (values, drawOne, nothing) => () => (values.length ? values.map(drawOne) : [make('div', { className: 'nothing' }, nothing)])

let now
/**
 * Needs an overview in `now`, so look() must have succeeded once. The filters call this directly
 * and redraw from the last answer without asking again.
 */
function draw() {
  const { clock, people, person, mailbox, offers, rules, requests } = now
  get('clock').textContent = `${clock.now.slice(0, 10)}  ${clock.now.slice(11, 19)} UTC${clock.frozen ? ' · stands still' : ''}`
  const wanted = get('who').value.toLowerCase()
  const found = people.filter(({ name, brief }) => `${name} ${brief.join(' ')}`.toLowerCase().includes(wanted))
  show('people', [found, chosen], list(found, drawSomeone, 'Nobody'))
  show('person', person, () => (person ? drawPerson(person) : [soft('There is nobody yet. Sign up in the app.')]))
  show('mailbox', mailbox, list(mailbox, drawMail, 'Codes for signing in arrive here.'))
  // The rules are compared too, because they are drawn inside the card titled Faults.
  show('offers', [offers, rules], () =>
    Object.entries(offers).map(([title, group]) =>
      make('section', { className: 'card' }, make('h2', {}, title), ...drawOffers(group).filter(Boolean), ...(title === 'Faults' ? rules.map(drawRule) : [])),
    ),
  )
  const words = get('path').value.toLowerCase()
  const rows = withoutRepeats(requests.filter((request) => KINDS[kind](request) && `${request.path} ${request.person ?? ''}`.toLowerCase().includes(words)))
  show('requests', rows, list(rows, drawRequest, requests.length ? 'None of this kind' : 'What the app asks for shows here.'))
}

const drawRule = ({ id, method = 'Any', path, status, drop, hang, held, delayMs, times }) => {
  // With delayMs 500, status 503 and times 0 the line reads '500 ms later, 503, always'; parts
  // that are not set drop out.
  const does = [held && 'once this rule is gone', delayMs && `${delayMs} ms later`, status, drop && 'cut off', hang && 'no answer'].filter(Boolean).join(', ')
  return make(
    'div',
    { className: 'rule' },
    make('code', {}, `${method} ${path}`),
    soft(`${does}${times === 0 ? ', always' : ''}`),
    make('button', { onclick: () => press('rule removed', `DELETE /rules/${id}`) }, 'Remove'),
  )
}

async function look() {
  const answer = await send(`GET /overview?person=${encodeURIComponent(chosen)}`).catch(() => null)
  // What was drawn last stays on the page when a look fails; only the clock tells of it until a
  // later look succeeds.
  if (!answer) return void (get('clock').textContent = 'The sandbox does not answer.')
  now = answer.value
  draw()
}

get('calls').append(...calls.map((value) => make('option', { value })))
get('any').onsubmit = async (event) => {
  event.preventDefault()
  const { call, body } = event.target.elements
  const answer = get('answer')
  answer.hidden = false
  try {
    // The body is parsed inside the try and before sending, so mistyped JSON shows its error as
    // the answer and no call goes out.
    answer.textContent = JSON.stringify((await send(call.value, body.value ? JSON.parse(body.value) : undefined)).value, null, 2)
  } catch (error) {
    answer.textContent = error.message
  }
  await look()
}
Object.assign(get('access'), { textContent: accessCode, onclick: () => copy(accessCode) })
get('who').oninput = draw
get('path').oninput = draw
drawKinds()
await look()
// A page in a hidden tab skips its turn and asks again once it is visible.
setInterval(() => document.hidden || look(), 1000)
