import { host, type WebPage } from './host'
import { later } from './timers'
import { sendSoon } from './view-events'
import type { Family, ViewNode } from './view-tree'

const pages = new Map<Family, WebPage | null>()

/** Loads the page that a web view shows. */
export function openPageIn(node: ViewNode): void {
  if (pages.has(node.family)) return
  pages.set(node.family, null)
  const { uri: url = '' } = (node.props.newSource ?? node.props.source ?? {}) as { uri?: string }
  const event = { url, title: '', loading: false, canGoBack: false, canGoForward: false, lockIdentifier: 0, navigationType: 'other', mainDocumentURL: url }
  const tell = (type: string, news?: object) => sendSoon(node, type, { ...event, ...news })
  tell('topLoadingStart', { loading: true })
  const end = (problem?: string) => (problem === undefined ? tell('topLoadingFinish') : tell('topLoadingError', { description: problem, code: -1, domain: 'played' }))
  later(5, () => pages.set(node.family, host.openPage(url, (data) => tell('topMessage', { data }), end)))
}

export function tellPage({ family }: ViewNode, command: string, [message]: unknown[]): void {
  if (command === 'postMessage') pages.get(family)?.hear(String(message))
}
