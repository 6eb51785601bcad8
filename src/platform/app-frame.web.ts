import type * as phone from './app-frame'

export const WEB_MAX_APP_WIDTH: typeof phone.WEB_MAX_APP_WIDTH = 500

export const frameWidth: typeof phone.frameWidth = (windowWidth) => Math.min(windowWidth, WEB_MAX_APP_WIDTH)

if (typeof document !== 'undefined') {
  const frame = document.createElement('style')
  // The containment keeps windows above the app inside the frame too.
  frame.textContent = `html { background: #000210 } body { max-width: ${WEB_MAX_APP_WIDTH}px; margin: 0 auto; contain: layout }`
  document.head.append(frame)
}
