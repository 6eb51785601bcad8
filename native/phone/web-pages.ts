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
  sendSoon(node, 'topLoadingStart', { ...event, loading: true })
  sendSoon(node, 'topLoadingFinish', event)
  later(5, () => pages.set(node.family, host.openPage(url, (data) => sendSoon(node, 'topMessage', { ...event, data }))))
}

export function tellPage({ family }: ViewNode, command: string, [message]: unknown[]): void {
  if (command === 'postMessage') pages.get(family)?.hear(String(message))
}
