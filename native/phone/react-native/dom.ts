/*
 * Answers what React Native's DOM module asks about views. Relations are read from a node's
 * `family` and children and given back as the instance handles that React passed in; sizes come
 * from `frameOf`. Scroll position, borders and the like have fixed answers.
 */
import { SCREEN, frameOf, measured, opaque, walk, type Family, type Props, type ViewNode } from '../view-tree'

const none = () => []
const size = (node: ViewNode) => [frameOf(node).width, frameOf(node).height]

/** Views as the nodes of a document, for React Native's own half of that. */
export const domModule = {
  linkRootNode: (tag: number, instanceHandle: unknown): ViewNode =>
    opaque({ tag, viewName: 'Root', children: [], props: { ...SCREEN }, family: { tag, viewName: 'Root', instanceHandle } }),
  // The renderer's `appendChild` sets the parent. A view put straight into a root's set has none
  // and gets null.
  getParentNode: ({ family }: { family?: Family }) => family?.parent?.instanceHandle ?? null,
  getChildNodes: ({ children = [] }: Partial<ViewNode>) => children.map(({ family }) => family.instanceHandle),
  isConnected: () => true,
  compareDocumentPosition: () => 0,
  // The caller reads these by position, so `frameOf` has to keep its order of x, y, width, height.
  getBoundingClientRect: (node: ViewNode) => Object.values(frameOf(node)),
  getInnerSize: size,
  getScrollSize: size,
  getScrollPosition: () => [0, 0],
  getBorderWidth: () => [0, 0, 0, 0],
  getOffset: () => [null, 0, 0],
  getTagName: ({ viewName }: ViewNode) => `RN:${viewName}`,
  getTextContent(node: ViewNode) {
    let text = ''
    walk(node, ({ props }) => (text += props.text ?? ''))
    return text
  },
  measure: measured,
  measureInWindow: measured,
  // Every frame starts at 0, 0, so the distance to the other view is 0 too and that view can be
  // ignored.
  measureLayout: (node: ViewNode, _relative: ViewNode, _fail: unknown, done: (...frame: number[]) => void) => measured(node, done),
  setNativeProps: (node: ViewNode, props: Props) => void Object.assign(node.props, props),
}

export const performanceModule = { getEntries: none, getEntriesByType: none, getEntriesByName: none, getEventCounts: none, getSupportedPerformanceEntryTypes: none }
