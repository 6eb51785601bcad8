// @vitest-environment jsdom
import { act, render } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, describe, expect, test, vi } from 'vitest'
import { colors } from '@/ui/tokens'
import * as main from '.'
import * as onboarding from './onboarding'

/**
 * The test on the palette replaces a property of this same `text` object, so the icons and the
 * tests must share it.
 */
const { text, accent } = colors

/**
 * The `!` quiets the type checker only; an element that renders no svg gives null and fails where
 * a test first uses it.
 */
const drawn = (element: React.ReactElement) => render(element).container.querySelector('svg')!

/**
 * Stroke comes before fill, so a stroked path with a fill of `none` still reports its line colour.
 */
const paints = (svg: Element) => Array.from(svg.querySelectorAll('path'), (path) => path.getAttribute('stroke') ?? path.getAttribute('fill'))

/**
 * The suffix keeps other exports, such as `tokenLogo`, out of the loops that render what they
 * find.
 */
const named = (set: object) => (Object.entries(set) as [string, main.IconComponent][]).filter(([name]) => name.endsWith('Icon'))

test.each([
  ['a chevron', <main.ChevronRightIcon />, 16, text.tertiary],
  ['the back arrow', <main.ArrowLeftIcon />, 24, 'white'],
  ['the trash can of delete rows', <main.TrashIcon />, 24, accent.red],
  ['an empty-state picture', <main.CardEmptyIcon />, 56, text.primary],
  ['the passkey of a button', <onboarding.PasskeyIcon />, 20, text.primary],
  ['the phone that takes turns with the envelope', <main.PhoneIcon />, 20, text.primary],
  ['the envelope', <onboarding.EmailIcon />, 20, 'white'],
])('%s without properties has a size and colour of its own', (_, element, size, colour) => {
  const svg = drawn(element)
  expect([svg.getAttribute('width'), svg.getAttribute('height')]).toEqual([`${size}`, `${size}`])
  // The set folds equal paints together, so several paths pass if they agree, and a single stray
  // colour fails.
  expect(new Set(paints(svg))).toEqual(new Set([colour]))
})

/**
 * For these names the check is turned round: the given colour must not appear in the drawing at
 * all.
 */
const OWN_COLOURS = ['ApplePayMarkIcon', 'ContactlessIcon', 'GooglePayMarkIcon', 'GoogleWalletIcon', 'GoogleIcon']

describe.each([
  ['main', named(main)],
  ['second', named(onboarding)],
] as const)('the %s set', (_, icons) => {
  test('takes the size and, where it has one colour, that colour as a whole', () => {
    // Collecting the names that disobey, and comparing with an empty list, makes a failure name
    // each faulty icon at once.
    const odd = icons.filter(([name, Icon]) => {
      const svg = drawn(<Icon size={40} width={40} color="#123456" />)
      const obeys = OWN_COLOURS.includes(name) ? !svg.innerHTML.includes('#123456') : paints(svg).every((paint) => paint === '#123456')
      return svg.getAttribute('width') !== '40' || !obeys
    })
    expect(odd).toEqual([])
  })
})

test('only the empty-state pictures fade', () => {
  const strength = (element: React.ReactElement) => drawn(element).querySelector('path')!.getAttribute('fill-opacity')
  expect(strength(<main.WalletEmptyIcon />)).toBe('0.2')
  // Zero has to survive as a real value; a fallback that tests for truthiness would give 0.2 here.
  expect(strength(<main.WalletEmptyIcon opacity={0} />)).toBe('0')
  expect(strength(<main.BankBuildingIcon />)).toBe('1')
  expect(strength(<main.WarningIcon opacity={0.5} />)).toBeNull()
})

test('the two sets keep their namesakes apart and share four icons', () => {
  // Icons are compared by reference, so `GearIcon`, which has a different drawing in each set,
  // does not count as shared.
  const shared = named(onboarding).filter(([, Icon]) => Object.values(main).includes(Icon as never))
  expect(shared.map(([name]) => name).sort()).toEqual(['BankIcon', 'CardIcon', 'PieChartIcon', 'WorldGlobeIcon'])
  expect(onboarding.PieChartIcon).toBe(main.GlobeIcon)
})

test('each copy of the coloured letter finds its own definitions', () => {
  const { container } = render([1, 2].map((copy) => <onboarding.GoogleIcon key={copy} />))
  const ids = Array.from(container.querySelectorAll('[id]'), ({ id }) => id)
  expect(new Set(ids).size).toBe(ids.length)
  for (const svg of Array.from(container.querySelectorAll('svg'))) {
    const wanted = [...svg.outerHTML.matchAll(/url\(#([^)]+)\)/g)].map(([, id]) => id)
    // Nine references: one mask, seven wedges and one strip. The blue bar has a plain fill.
    expect(wanted).toHaveLength(9)
    // An attribute selector is used because ids from `useId` can hold characters that a `#`
    // selector would need escaped.
    for (const id of wanted) expect(svg.querySelector(`[id="${id}"]`)).not.toBeNull()
  }
})

describe('the palette', () => {
  // Saved before the test replaces it, since `text` is shared and a leftover getter would reach
  // later tests.
  const before = Object.getOwnPropertyDescriptor(text, 'tertiary')!
  afterEach(() => void Object.defineProperty(text, 'tertiary', before))

  test('is read when an icon is drawn, and an icon is not drawn again with its row', () => {
    const tertiary = vi.fn(() => '#ABCDEF')
    // It is installed after the icons were loaded, so seeing its colour proves that the palette is
    // read at drawing time.
    Object.defineProperty(text, 'tertiary', { get: tertiary, configurable: true })
    let redraw = () => {}
    const Row = () => {
      const [times, setTimes] = useState(0)
      // The new state renders `Row` again with an unchanged icon element; without memo the getter
      // would be called twice.
      redraw = () => setTimes(times + 1)
      return <main.ChevronRightIcon />
    }
    const svg = drawn(<Row />)
    act(() => redraw())
    expect(paints(svg)).toEqual(['#ABCDEF'])
    expect(tertiary).toHaveBeenCalledTimes(1)
  })
})

// Letter case does not matter, and wrapped tokens show the picture of the coin they wrap.
test.each([
  ['usdc', 'usdc.png'],
  ['Weth', 'eth.png'],
  ['wXRP', 'xrp.png'],
  ['GOLD', 'gold.png'],
])('the token %s shows %s', (symbol, file) => {
  expect(main.tokenLogo(symbol)).toContain(file)
})

// Symbols are neither trimmed nor cut at a dot, and `constructor` is upper-cased first, so it
// misses the method that every plain object inherits.
test.each([[undefined], [null], [''], [' BTC'], ['BTC.e'], ['constructor']])('%j has no logo', (symbol) => {
  expect(main.tokenLogo(symbol)).toBeUndefined()
})
