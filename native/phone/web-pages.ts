/*
 * Keeps one record per view family of the page its web view shows, and turns what happens to that
 * page into events of the view. Opening announces the start at once and asks the host for the page
 * a little later. Messages then pass both ways through the record, and a record that has been
 * replaced no longer lets its page speak.
 */
import { host, isAndroid, type WebPage } from './host'
import { later } from './timers'
import { sendSoon } from './view-events'
import type { Family, ViewNode } from './view-tree'

type Shown = { address: string; page?: WebPage; isDead?: boolean }

const shown = new Map<Family, Shown>()

const event = { title: '', loading: false, canGoBack: false, canGoForward: false, lockIdentifier: 0, navigationType: 'other' }

/** Loads the page that a web view shows. */
export function openPageIn(node: ViewNode): void {
  const { uri: address = '' } = (node.props.newSource ?? node.props.source ?? {}) as { uri?: string }
  const before = shown.get(node.family)
  // The same address again is no news and must not load the page twice; a dead view stays dead
  // whatever address it is given.
  if (before?.address === address || before?.isDead) return
  const now: Shown = { address }
  shown.set(node.family, now)
  const tell = (type: string, news?: object) => sendSoon(node, type, { ...event, url: address, mainDocumentURL: address, ...news })
  tell('topLoadingStart', { loading: true })
  const end = (problem?: string) => (problem === undefined ? tell('topLoadingFinish') : tell('topLoadingError', { description: problem, code: -1, domain: 'played' }))
  // Compared by identity, so a page whose record has been replaced, even by one for the same
  // address, cannot send messages into the view.
  later(5, () => (now.page = host.openPage(address, (data) => shown.get(node.family) === now && tell('topMessage', { data }), end)))
}

export function tellPage({ family }: ViewNode, command: string, [message]: unknown[]): void {
  if (command === 'postMessage') shown.get(family)?.page?.hear(String(message))
}

/** Memory is short, and the system ends the process behind a web view. On Android the view is dead with it. */
export function endPageIn(node: ViewNode): void {
  // The new record has no page, so tellPage reaches nobody until another is opened.
  shown.set(node.family, { address: '', isDead: isAndroid })
  sendSoon(node, isAndroid ? 'topRenderProcessGone' : 'topContentProcessDidTerminate', { ...event, url: '', didCrash: false })
}
