/*
 * Plays React Native's Fabric renderer. React builds nodes through `nativeFabricUIManager`, clones
 * them for an update and hands the finished tree to `completeRoot`, which puts it into `roots`,
 * where the rest of the phone looks for views. Then `greet` goes over the tree and sends what
 * native code would tell, such as layout and insets. Clones share one `family`, so what a view has
 * been told is remembered by family. Commands go on to the keyboard or to the web page.
 */
import { unanswered } from './faults'
import { offerGlobal } from './global-names'
import { isAndroid, offers } from './host'
import { blur, focus, isField } from './keyboard'
import { later } from './timers'
import { handleViewEvents, sendSoon } from './view-events'
import { findView, frameOf, INSETS, isWindow, measured, opaque, roots, SCREEN, walk, type Family, type Props, type ViewNode } from './view-tree'
import { openPageIn, tellPage } from './web-pages'

const known = new Set(offers.views)
/**
 * Kept by family because a commit may bring new nodes for the same view, which must not be told
 * again.
 */
const hasFrame = new Set<Family>()
const closedWindows = new Set<Family>()

/** What native code tells a view once it stands on the screen. */
function greet(node: ViewNode): void {
  // This stands before the early return below, so it runs at each commit that contains the web
  // view, not just at the first.
  if (node.viewName === 'RNCWebView') openPageIn(node)
  if (isWindow(node)) {
    // A window seen visible again is forgotten here, so that its next closing is told too. In
    // between, further commits of the closed window send nothing.
    if (node.props.visible) closedWindows.delete(node.family)
    else if (!isAndroid && !closedWindows.has(node.family)) {
      // Only an iPhone tells, and the window's content stays until then.
      closedWindows.add(node.family)
      sendSoon(node, 'topDismiss')
    }
  }
  // Insets and layout are told once per view. A plain view without `onLayout` is not noted, so it
  // still gets its event if a later commit brings the prop.
  if (hasFrame.has(node.family)) return
  if (node.viewName === 'RNCSafeAreaProvider') sendSoon(node, 'topInsetsChange', { insets: { ...INSETS }, frame: { x: 0, y: 0, ...SCREEN } })
  else if (!node.props.onLayout) return
  hasFrame.add(node.family)
  if (node.props.onLayout) sendSoon(node, 'topLayout', { layout: frameOf(node), target: node.tag })
}

function changed({ tag, viewName, family, props: before }: ViewNode, children: ViewNode[], props: Props = {}): ViewNode {
  // The props are copied first, so the node on the screen keeps its old ones until the new tree is
  // committed.
  const next = opaque({ tag, viewName, family, children, props: { ...before } })
  for (const [name, value] of Object.entries(props)) {
    // React passes null for a prop that was taken away: `{ width: 100, onLayout: true }` changed
    // by `{ width: null }` becomes `{ onLayout: true }`.
    if (value === null || value === undefined) delete next.props[name]
    else next.props[name] = value
  }
  return next
}

type Done = (...frame: number[]) => void

const renderer = {
  createNode(tag: number, viewName: string, _root: number, props: Props, instanceHandle: unknown): ViewNode {
    if (!known.has(viewName)) throw new Error(`No phone has a view ${viewName}`)
    return opaque({ tag, viewName, children: [], props: { ...props }, family: { tag, viewName, instanceHandle } })
  },
  cloneNode: (node: ViewNode) => changed(node, [...node.children]),
  cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) => changed(node, [...children]),
  cloneNodeWithNewProps: (node: ViewNode, props: Props) => changed(node, [...node.children], props),
  // A single argument is the props. The copy then starts without children, which can be appended
  // afterwards.
  cloneNodeWithNewChildrenAndProps: (node: ViewNode, ...rest: [Props] | [ViewNode[], Props]) =>
    rest.length === 2 ? changed(node, [...rest[0]], rest[1]) : changed(node, [], rest[0]),
  createChildSet: (): ViewNode[] => [],
  appendChild(parent: ViewNode, child: ViewNode) {
    // The link runs between families, so it also holds for later clones of both nodes.
    child.family.parent = parent.family
    parent.children.push(child)
    return parent
  },
  appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
  completeRoot(rootTag: number, set: ViewNode[]) {
    // The set replaces all that hung on this root, and an empty one clears it. It is stored before
    // the walk, so whatever `greet` sets off finds the new tree.
    roots.set(rootTag, [...set])
    for (const child of set) walk(child, greet)
  },
  registerEventHandler: handleViewEvents,
  measure: measured,
  measureInWindow: measured,
  measureLayout: (node: ViewNode, _relative: ViewNode, _fail: unknown, done: Done) => measured(node, done),
  getRelativeLayoutMetrics: (node: ViewNode) => ({ left: 0, top: 0, ...frameOf(node) }),
  getBoundingClientRect: (node: ViewNode) => Object.values(frameOf(node)),
  findNodeAtPoint: (_node: ViewNode, _x: number, _y: number, done: (found: null) => void) => done(null),
  dispatchCommand(node: ViewNode, command: string, args: unknown[]) {
    if (node.viewName === 'RNCWebView') tellPage(node, command, args)
    if (isField(node) && command === 'focus') focus(node)
    if (isField(node) && command === 'blur') blur(node)
  },
  // Changes the node in place, so clones made later carry the change along.
  setNativeProps: (node: ViewNode, props: Props) => void Object.assign(node.props, props),
  setIsJSResponder() {},
  sendAccessibilityEvent() {},
  // Nothing is animated, but the app may be waiting for the end, so it is told soon after.
  configureNextLayoutAnimation: (_config: object, done?: () => void) => void later(0, () => done?.()),
  findShadowNodeByTag_DEPRECATED: (tag: number) => findView((node) => node.tag === tag) ?? null,
  // The same number as `unstable_DefaultEventPriority`, so React treats no update as a discrete
  // event.
  unstable_getCurrentEventPriority: () => 32,
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268_435_456,
}

export function installRenderer(): void {
  // A name that the renderer lacks goes to `unanswered`. Symbols pass through, since the engine
  // itself may ask for them.
  const get = (target: object, name: string | symbol) => (name in target || typeof name === 'symbol' ? Reflect.get(target, name) : unanswered(`the renderer's ${name}`))
  offerGlobal('nativeFabricUIManager', new Proxy(renderer, { get }))
  // Answers from the set that `createNode` checks, so a view that is confirmed here can also be
  // created.
  offerGlobal('__nativeComponentRegistry__hasComponent', (name: string) => known.has(name))
  // For libraries that still ask for the old description of views.
  const oldView = () => ({ Commands: {}, Constants: {}, NativeProps: { opacity: 'number', onLayout: 'boolean' }, bubblingEventTypes: {}, directEventTypes: {} })
  const noEvents = { customBubblingEventTypes: {}, customDirectEventTypes: {}, genericBubblingEventTypes: {}, genericDirectEventTypes: {} }
  offerGlobal('RN$LegacyInterop_UIManager_getConstants', () => ({ ...Object.fromEntries(offers.oldViews.map((name) => [name, oldView()])), ...noEvents }))
  offerGlobal('RN$LegacyInterop_UIManager_getConstantsForViewManager', () => null)
  offerGlobal('RN$LegacyInterop_UIManager_getDefaultEventTypes', () => ({}))
}
