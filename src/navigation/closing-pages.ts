import type { NavigationState, PartialState } from 'expo-router/react-navigation'

type Pages = NavigationState | PartialState<NavigationState>
type Page = Pages['routes'][number]

const partsOf = (address: string) =>
  address
    .split(/[?#]/)[0]!
    .split('/')
    .filter((part) => part && part !== 'index' && !/^\(.*\)$|^__root$/.test(part))

/** A page is named after its route file, within the folder of the stack around it. */
function addressOf({ name, params, state }: Page, folder = ''): string {
  const values = params as Record<string, unknown> | undefined
  const own = partsOf(name).map((part) => (part.startsWith('[') ? encodeURIComponent(String(values?.[part.slice(1, -1)])) : part))
  const address = [folder, ...own].filter(Boolean).join('/')
  return state ? addressOf(inFront(state), address) : address
}

const inFront = (pages: Pages): Page => pages.routes[pages.index ?? pages.routes.length - 1]!

/** The stacks that the front page lies in, the innermost first, each with its folder. */
function stacksAround(pages: Pages, folder = ''): { stack: NavigationState; folder: string }[] {
  const { state, ...page } = inFront(pages)
  const further = state ? stacksAround(state, addressOf(page, folder)) : []
  return pages.type === 'stack' ? [...further, { stack: pages as NavigationState, folder }] : further
}

export const isInFront = (root: NavigationState, target: string) => addressOf(inFront(root)) === partsOf(target).join('/')

/**
 * The next stack to change, as it has to be, on the way to a target; nothing once the target is in front or has to be opened.
 * What lies beneath the front page goes first, unseen, and home stays. One stack at a time, or a browser's history loses count.
 */
export function nextClosing(root: NavigationState, target: string): NavigationState | undefined {
  if (isInFront(root, target)) return undefined
  const wanted = partsOf(target).join('/')
  for (const { stack, folder } of stacksAround(root)) {
    const isAt = (address: string) => (page: Page) => addressOf(page, folder) === address
    // A page that was opened by its address has lent its parameters to the home beneath it.
    const beneath = stack.routes.slice(0, -1).map((page) => (isAt('')(page) ? { ...page, params: undefined } : page))
    const at = beneath.findLastIndex(isAt(wanted))
    if (at >= 0) return { ...stack, routes: beneath.slice(0, at + 1), index: at }
    const home = beneath.filter(isAt(''))
    if (home.length < beneath.length) return { ...stack, routes: [...home, stack.routes.at(-1)!], index: home.length }
  }
  return undefined
}
