export type Props = Record<string, unknown>

/** All versions of one view have their family in common. */
export type Family = { tag: number; viewName: string; instanceHandle: unknown; parent?: Family }
export type ViewNode = { tag: number; viewName: string; family: Family; children: ViewNode[]; props: Props }

/** The app sees nothing of what is in a node. So an animation that holds one takes only the node to its own thread, not all of React behind it. */
export function opaque(node: ViewNode): ViewNode {
  for (const part of Object.keys(node)) Object.defineProperty(node, part, { enumerable: false })
  return node
}

export const SCREEN = { width: 390, height: 844 }
export const INSETS = { top: 47, right: 0, bottom: 34, left: 0 }

/** What is on the screen, by the root that it hangs on. */
export const roots = new Map<number, ViewNode[]>()

export function walk(node: ViewNode, visit: (node: ViewNode, parent?: ViewNode) => void, parent?: ViewNode): void {
  visit(node, parent)
  for (const child of node.children) walk(child, visit, node)
}

export function walkAll(visit: (node: ViewNode, parent?: ViewNode) => void): void {
  for (const children of roots.values()) for (const child of children) walk(child, visit)
}

const side = (value: unknown, whole: number) =>
  typeof value === 'number' ? value : typeof value === 'string' && value.endsWith('%') ? (whole * parseFloat(value)) / 100 : undefined

/** Nothing is laid out here: a view without a size of its own is as large as the screen. */
export function frameOf({ viewName, props }: ViewNode) {
  const height = viewName === 'RCTText' ? 20 : SCREEN.height
  return { x: 0, y: 0, width: side(props.width, SCREEN.width) ?? SCREEN.width, height: side(props.height, SCREEN.height) ?? height }
}

export function measured(node: ViewNode, done: (...frame: number[]) => void): void {
  const { x, y, width, height } = frameOf(node)
  done(x, y, width, height, x, y)
}

export function withAllAbove(node: ViewNode): ViewNode[] {
  const parents = new Map<ViewNode, ViewNode | undefined>()
  walkAll((one, parent) => parents.set(one, parent))
  const all: ViewNode[] = []
  for (let above: ViewNode | undefined = node; above; above = parents.get(above)) all.push(above)
  return all
}

/** A window above the app. */
export const isWindow = ({ viewName }: ViewNode) => /ModalHostView$/.test(viewName)

/** The room that the window around a view, above the app, leaves free at its bottom. */
export function roomBelow(node: ViewNode): number {
  const above = withAllAbove(node)
  const window = above.findIndex(isWindow)
  return Number(above.slice(0, window).findLast(({ props }) => props.paddingBottom !== undefined)?.props.paddingBottom ?? 0)
}

/** The topmost one that fits. */
export function findView(fits: (node: ViewNode) => boolean): ViewNode | undefined {
  let found: ViewNode | undefined
  // Words are no view of their own: a finger lands on the text around them.
  walkAll((node, parent) => {
    if (fits(node)) found = node.viewName === 'RCTRawText' ? parent : node
  })
  return found
}

export function textsOnScreen(): string[] {
  const texts: string[] = []
  walkAll(({ viewName, props }) => viewName === 'RCTRawText' && texts.push(String(props.text)))
  return texts
}
