// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { DARK_SCHEME_SCRIPT } from './dark-scheme-script'

const look = (page: Document) => [page.documentElement.style.colorScheme, page.querySelector<HTMLMetaElement>('meta[name="color-scheme"]')?.content]

// The last column is the meta tag's content right after the script has run; without a head there
// is nowhere to put one.
test.each([
  ['says nothing of its look', '<html><head></head></html>', 'dark'],
  ['asks for the light one', '<html><head><meta name="color-scheme" content="light"></head></html>', 'dark'],
  ['has no head yet', '<html></html>', undefined],
])('a page that %s is dark at once and once it has loaded', (_, html, meta) => {
  const page = new DOMParser().parseFromString(html, 'text/html')
  // The parser adds a head even where the markup has none, so it is taken out by hand.
  if (meta === undefined) page.head.remove()
  // The parameter hides the global `document`, so the script works on the parsed page.
  new Function('document', DARK_SCHEME_SCRIPT)(page)
  expect(look(page)).toEqual(['dark', meta])
  // The head turns up late, and the script's listener must then add the tag.
  if (!page.head) page.documentElement.prepend(page.createElement('head'))
  page.dispatchEvent(new Event('DOMContentLoaded'))
  expect(look(page)).toEqual(['dark', 'dark'])
})

test('the script ends by being true, as web views demand', () => {
  expect(window.eval(DARK_SCHEME_SCRIPT)).toBe(true)
})
