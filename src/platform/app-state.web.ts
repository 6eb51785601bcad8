import type * as phone from './app-state'
import { onPlayedChange, played } from './device.web'

const app = played<{ state: phone.AppStateName }>('app', { state: 'active' }, { state: ['active', 'inactive', 'background'] })

// A reload is a new start, and an app starts in front.
app.state = 'active'

export const currentAppState: typeof phone.currentAppState = () => app.state

export const onAppStateChange: typeof phone.onAppStateChange = (listener) => {
  let last = app.state
  return onPlayedChange(() => {
    if (app.state === last) return
    last = app.state
    listener(last)
  })
}

/** For what the system draws in front of the app. An app that has gone to the background meanwhile stays there. */
export function playAppState(state: 'active' | 'inactive'): void {
  if (app.state !== 'background') app.state = state
}
