// On wide windows the app runs in a frame of a phone's size, with the abilities of the phone it plays beside it.
// The rest of the page becomes plain text, so that nothing of the app loads twice; inside the frame this script does nothing.
if (window.top === window && window.innerWidth >= 820) {
  document.write('<plaintext hidden>')
  document.addEventListener('DOMContentLoaded', showPanel)
}

function showPanel() {
  const controls = document.querySelector('meta[name="controls"]').content
  const people = ['ada', 'nikos', 'mila', 'theo', 'hana', 'bob']
  document.documentElement.innerHTML = `<head><meta charset="utf-8"><title>Ulvera</title><style>
    * { box-sizing: border-box }
    body { margin: 0; height: 100vh; display: flex; gap: 32px; justify-content: center; align-items: center; background: #17181c; color: #c9ccd3; font: 13px/1.4 system-ui, sans-serif }
    iframe { width: 390px; height: min(844px, 100vh); border: 0; border-radius: 28px; background: #000; box-shadow: 0 0 0 1px #34363d, 0 24px 80px #000a }
    aside { width: 300px; height: min(844px, 100vh); overflow: auto; scrollbar-width: thin; padding: 4px }
    h2 { font-size: 12px; font-weight: 600; margin: 18px 0 6px; color: #fff }
    label, .row { display: flex; justify-content: space-between; align-items: center; gap: 12px; min-height: 26px }
    input:not([type=checkbox]), select { width: 150px; background: #24262c; color: inherit; border: 1px solid #3a3d45; border-radius: 6px; padding: 3px 6px; font: inherit }
    button, a { color: #8ab4ff; background: none; border: 0; padding: 2px 0; font: inherit; cursor: pointer; text-decoration: none; margin-right: 10px }
    pre { margin: 0; max-height: 120px; overflow: auto; white-space: pre-wrap; color: #8d919b }
  </style></head><body><iframe title="The app"></iframe><aside>
    <div><a href="${controls}" target="_blank">The world's controls</a></div>
    <h2>Sign in as</h2>${people.map((name) => `<div class="row"><a data-path="/sign-in-as/${name}?known-device" href="#">${name}</a></div>`).join('')}<div class="row">Passcode: 123456</div>
    <div id="device"></div>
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
        panel.append(Object.assign(document.createElement('h2'), { textContent: title(name) }))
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
