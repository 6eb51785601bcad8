import type * as phone from './back-request'
import { played } from './device.web'

const listeners: (() => boolean)[] = []

played('backButton', {
  press() {
    if (![...listeners].reverse().some((listener) => listener())) history.back()
  },
})

export const onBackRequest: typeof phone.onBackRequest = (listener) => {
  listeners.push(listener)
  return () => {
    const at = listeners.indexOf(listener)
    if (at >= 0) listeners.splice(at, 1)
  }
}
