/// <reference types="expo/types/metro-require" />

/** A covered page has no size in a browser, and would lay itself out anew for its return. Phones leave it as it was. */
globalThis.ResizeObserver &&= class extends ResizeObserver {
  constructor(tell: ResizeObserverCallback) {
    super((entries, observer) => {
      const drawn = entries.filter(({ target }) => target.getClientRects().length > 0)
      if (drawn.length) tell(drawn, observer)
    })
  }
}

// Modules run when they are first used, but people set up the whole played phone before. The first page does not wait for it.
setTimeout(() => {
  const abilities = require.context('.', false, /\.web\.tsx?$/)
  abilities.keys().forEach(abilities)
}, 1000)
