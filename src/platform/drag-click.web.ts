import type * as phone from './drag-click'

const ignore = (event: Event) => event.stopPropagation()

/** A mouse that is released over the button on which it was pressed clicks it, however far the two have travelled. */
export const ignoreClickOfDrag: typeof phone.ignoreClickOfDrag = () => {
  window.addEventListener('click', ignore, true)
  const released = () => setTimeout(() => window.removeEventListener('click', ignore, true))
  window.addEventListener('pointerup', released, { capture: true, once: true })
}
