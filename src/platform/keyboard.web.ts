import { onPlayedChange, played } from './device.web'
import { focusedField } from './focused-field.web'
import type * as phone from './keyboard'

/** A person can close the keyboard while its field keeps the focus; the next focus or tap opens it again. */
const settings = played('keyboard', { height: 0, closed: false })

const HIDDEN: phone.KeyboardNow = { shown: false, height: 0, top: Infinity }
const listeners = new Set<() => void>()
let now = HIDDEN
let keys: HTMLElement | undefined

/** Some fields take the focus without asking for a keyboard. */
const isWanted = () => ((focusedField() as unknown as HTMLElement | null)?.inputMode === 'none' ? false : focusedField() !== null)

/** While it has a height the app ends at its upper edge, windows above the app included. */
function draw({ height }: phone.KeyboardNow) {
  Object.assign(document.body.style, height ? { height: `calc(100% - ${height}px)`, contain: 'layout' } : { height: '', contain: '' })
  if (!height) return keys?.remove()
  if (!keys) {
    keys = document.createElement('div')
    keys.textContent = 'Keyboard'
    keys.onmousedown = (event) => event.preventDefault()
  }
  keys.style.cssText = `position: fixed; inset: auto 0 0; height: ${height}px; display: grid; place-items: center; background: #2b2d33; color: #8d919b; font: 13px Inter`
  document.documentElement.append(keys)
}

function update() {
  const next = isWanted() && !settings.closed ? { shown: true, height: settings.height, top: window.innerHeight - settings.height } : HIDDEN
  if (next.shown === now.shown && next.height === now.height && next.top === now.top) return
  now = next
  draw(now)
  listeners.forEach((listener) => listener())
}

if (typeof document !== 'undefined') {
  const open = () => {
    if (settings.closed) settings.closed = false
    update()
  }
  document.addEventListener('focusin', open)
  // A tap into the focused text moves no focus.
  document.addEventListener('click', ({ target }) => target === document.activeElement && open())
  // On a phone a press leaves the focus, and with it the keyboard, where it is. Only a tap on nothing closes it.
  document.addEventListener('mousedown', (event) => {
    const pressed = event.target as Element
    if (!pressed.matches('input, textarea') && pressed.closest('button, [tabindex="0"]')) event.preventDefault()
  })
  // Between two fields nothing has the focus for a moment.
  document.addEventListener('focusout', () => setTimeout(update))
  onPlayedChange(update)
}

export const keyboardNow: typeof phone.keyboardNow = () => now

export const onKeyboardChange: typeof phone.onKeyboardChange = (listener) => {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

const outsidePage = () => (document.activeElement instanceof HTMLIFrameElement ? document.activeElement : null)

/** One that a field of an outside page has opened, too. */
export const hideKeyboard: typeof phone.hideKeyboard = () => (focusedField() ?? outsidePage())?.blur()
