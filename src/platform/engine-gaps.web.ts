/// <reference types="expo/types/metro-require" />
import './device.web'

/** A covered page has no size in a browser, and would lay itself out anew for its return. Phones leave it as it was. */
globalThis.ResizeObserver &&= class extends ResizeObserver {
  constructor(tell: ResizeObserverCallback) {
    super((entries, observer) => {
      const drawn = entries.filter(({ target }) => target.getClientRects().length > 0)
      if (drawn.length) tell(drawn, observer)
    })
  }
}

// Modules run when they are first used, but whoever looks at the played phone from outside wants to see all of it.
const { device } = window as unknown as { device: object }
let isWhole = false
Object.defineProperty(window, 'device', {
  get() {
    if (!isWhole) {
      isWhole = true
      const abilities = require.context('.', false, /\.web\.tsx?$/)
      abilities.keys().forEach(abilities)
    }
    return device
  },
})
