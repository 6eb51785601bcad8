// On wide windows the app runs in a frame of a phone's size, with the abilities of the phone it plays beside it.
// The rest of the page becomes plain text, so that nothing of the app loads twice; inside the frame this script does nothing.
const WIDE = '(min-width: 820px)'
if (window.top === window && matchMedia(WIDE).matches) {
  document.write('<plaintext hidden>')
  document.addEventListener('DOMContentLoaded', showPanel)
}

// After a typing error a fresh page has no app that could show it. The page begins anew once it is mended.
addEventListener('error', ({ target }) => target.matches?.('script[defer]') && showBuildError(target.src), true)

async function showBuildError(script, isShown) {
  const answer = await fetch(script)
  if (answer.status !== 500) return isShown && location.reload()
  const { message } = await answer.json()
  document.body.innerHTML = '<pre style="margin: 0; padding: 24px; height: 100%; overflow: auto; white-space: pre-wrap; color: #e9eaee">'
  document.querySelector('pre').textContent = message.replaceAll(new RegExp('\u001b\\[\\d+m', 'g'), '')
  setTimeout(showBuildError, 1000, script, true)
}

function showPanel() {
  const told = (name) => document.querySelector(`meta[name="${name}"]`).content
  const controls = told('controls')
  const people = ['ada', 'nikos', 'mila', 'theo', 'hana', 'bob']
  document.documentElement.innerHTML = `<head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Ulvera</title><style>
    * { box-sizing: border-box }
    body { margin: 0; height: 100vh; display: flex; gap: 32px; justify-content: center; align-items: center; background: #17181c; color: #e9eaee; font: 13px/1.45 Inter, system-ui, sans-serif }
    iframe { flex: none; width: 390px; height: min(844px, 100%); border: 0; border-radius: 28px; background: #000; box-shadow: 0 0 0 1px #34363d, 0 24px 80px #000a }
    aside { flex: none; width: 320px; height: min(844px, 100%); overflow: auto; padding: 12px 8px 0 0; color-scheme: dark; scrollbar-width: thin; scrollbar-color: #3a3d45 transparent; scrollbar-gutter: stable }
    section { background: #1f2126; border-radius: 14px; padding: 14px 16px; margin-bottom: 12px }
    h2 { font-size: 13px; font-weight: 600; margin: 0 0 4px }
    h3 { font-size: 11px; font-weight: 600; margin: 14px 0 2px }
    h3, p { color: #9a9eaa }
    p { margin: 0; overflow-wrap: anywhere }
    label { display: flex; justify-content: space-between; align-items: center; gap: 12px; min-height: 32px }
    input:not([type=checkbox]), select { width: 150px; background: #2c2f36; color: #e9eaee; border: 0; border-radius: 8px; padding: 4px 8px; font: inherit }
    input { margin: 0 }
    button, a { color: #8ab4ff; background: none; border: 0; padding: 4px 0; margin-right: 12px; font: inherit; cursor: pointer; text-decoration: none }
    .code { margin: 0; padding: 0; color: #e9eaee; font: 600 15px/1.2 ui-monospace, monospace; letter-spacing: 0.08em }
    .code:active { color: #8ab4ff }
    #code { font-size: 24px }
    section:has(> #device:empty), h3:has(+ pre:empty) { display: none }
    pre { margin: 0; max-height: 120px; overflow: auto; white-space: pre-wrap; color: #9a9eaa }
    @media not all and ${WIDE} {
      aside { display: none }
      iframe { width: 100%; height: 100%; border-radius: 0 }
    }
  </style></head><body><iframe title="The app"></iframe><aside>
    <section>
      <h2>Sign up</h2>
      <label>One-time code<button class="code" id="code"></button></label>
      <p id="to"></p>
      <label>Access code<button class="code">${told('access-code')}</button></label>
    </section>
    <section>
      <h2>Sign in as</h2>
      ${people.map((name) => `<a data-path="/sign-in-as/${name}?known-device" href="#">${name}</a>`).join('')}
      <p>Their passcode is ${told('passcode')}</p>
    </section>
    <section>
      <a href="${controls}" target="_blank">The world around</a>
      <p>More people, clock, market and failures</p>
    </section>
    <section>
      <h2>The phone</h2>
      <div id="device"></div>
    </section>
  </aside></body>`

  // A phone's own buttons leave the focus in the app, so the panel's switches and buttons do too.
  document.querySelector('aside').onmousedown = (event) => {
    if (!event.target.matches('input:not([type=checkbox]), select')) event.preventDefault()
  }

  const frame = document.querySelector('iframe')
  const focusApp = () => frame.focus()
  frame.src = location.href
  focusApp()
  document.querySelectorAll('[data-path]').forEach((link) => {
    link.onclick = (event) => {
      event.preventDefault()
      frame.contentWindow.location.href = link.dataset.path
      focusApp()
    }
  })

  for (const code of document.querySelectorAll('.code')) {
    code.title = 'Copy'
    code.onclick = () => navigator.clipboard.writeText(code.textContent)
  }
  function showMail({ to, code } = {}) {
    document.getElementById('to').textContent = to ? `For ${to}` : 'Comes here, for any e-mail address'
    Object.assign(document.getElementById('code'), { textContent: code ?? '', disabled: !code })
  }
  async function readMailbox() {
    const [newest] = await (await fetch(`${controls}/mailbox`)).json()
    showMail(newest)
  }
  showMail()
  setInterval(() => document.hidden || readMailbox().catch(() => {}), 1000)

  const title = (name) =>
    name
      .replace(/([A-Z])/g, ' $1')
      .toLowerCase()
      .replace(/^./, (first) => first.toUpperCase())

  /** One control for one field; gives back what brings it up to date. */
  function control(record, field, options) {
    const value = record[field]
    if (typeof value === 'function') {
      const button = Object.assign(document.createElement('button'), { textContent: title(field), onclick: () => record[field]() })
      return [button, () => {}]
    }
    if (Array.isArray(value)) {
      const log = document.createElement('pre')
      return [
        log,
        () =>
          (log.textContent = record[field]
            .slice(-12)
            .map((entry) => (typeof entry === 'string' ? entry : JSON.stringify(entry)))
            .join('\n')),
      ]
    }
    const row = Object.assign(document.createElement('label'), { textContent: title(field) })
    const input = document.createElement(options ? 'select' : 'input')
    if (options) input.append(...options.map((option) => new Option(String(option), String(option))))
    else input.type = typeof value === 'boolean' ? 'checkbox' : typeof value === 'number' ? 'number' : 'text'
    input.onchange = () => {
      if (input.type === 'checkbox') record[field] = input.checked
      else if (options) record[field] = options.find((option) => String(option) === input.value)
      else record[field] = input.type === 'number' ? Number(input.value) : input.value
    }
    row.append(input)
    return [
      row,
      () => {
        if (document.activeElement === input) return
        if (input.type === 'checkbox') input.checked = record[field]
        else input.value = String(record[field] ?? '')
      },
    ]
  }

  let drawn = ''
  let updates = []
  setInterval(() => {
    const app = frame.contentWindow
    if (app.location.href !== location.href && app.location.href.startsWith(location.origin)) history.replaceState(null, '', app.location.href)
    document.title = app.document.title || 'Ulvera'
    const device = app.device
    if (!device) return
    const shape = JSON.stringify(Object.entries(device).map(([name, record]) => [name, Object.keys(record)])) + app.performance.timeOrigin
    if (shape !== drawn) {
      drawn = shape
      // The app's buttons take no focus, so after a field of the panel its keypad would hear nothing.
      app.addEventListener('pointerdown', focusApp, true)
      updates = []
      const panel = document.getElementById('device')
      panel.replaceChildren()
      for (const [name, record] of Object.entries(device)) {
        if (!Object.keys(record).length) continue
        panel.append(Object.assign(document.createElement('h3'), { textContent: title(name) }))
        for (const field of Object.keys(record)) {
          const [element, update] = control(record, field, device.choices[name]?.[field])
          panel.append(element)
          updates.push(update)
        }
      }
    }
    updates.forEach((update) => update())
  }, 300)
}
