import { onPlayedChange, played } from './device.web'
import type * as phone from './links-in'

/** Write an address such as "ulvera://pay/bob" to open it as another app would. */
const links = played('linksIn', { open: '' })
links.open = ''

let hasStarted = false

/** "ulvera://pay/bob" and "https://ulvera.example/pay/bob" alike: "/pay/bob". */
const inApp = (address: string) =>
  `/${address
    .replace(/^https?:\/\/[^/]*/i, '')
    .replace(/^[a-z][\w+.-]*:\/\//i, '')
    .replace(/^\/+/, '')}`

export const followLinks: typeof phone.followLinks = ({ rewrite, open }) => {
  if (!hasStarted) {
    hasStarted = true
    const start = location.pathname + location.search
    const path = rewrite({ path: start, initial: true })
    if (path !== start) open(path)
  }
  return onPlayedChange(() => {
    const path = links.open
    if (!path) return
    links.open = ''
    open(inApp(rewrite({ path, initial: false })))
  })
}
