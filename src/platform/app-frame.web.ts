import type * as phone from './app-frame'

export const WEB_MAX_APP_WIDTH: typeof phone.WEB_MAX_APP_WIDTH = 500

export const frameWidth: typeof phone.frameWidth = (windowWidth) => Math.min(windowWidth, WEB_MAX_APP_WIDTH)

/** On a wider window the glow would end at the frame's sides with hard edges. */
export const softSides: typeof phone.softSides =
  typeof window !== 'undefined' && window.innerWidth > WEB_MAX_APP_WIDTH
    ? ({ maskImage: 'linear-gradient(to right, transparent, #000 25%, #000 75%, transparent)' } as object)
    : {}

if (typeof document !== 'undefined') {
  const frame = document.createElement('style')
  // The containment keeps windows above the app inside the frame too.
  frame.textContent = `body { max-width: ${WEB_MAX_APP_WIDTH}px; margin: 0 auto; contain: layout }`
  document.head.append(frame)
}
