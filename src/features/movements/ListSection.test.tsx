// @vitest-environment jsdom
import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { ListSection } from './ListSection'

test('of two movements that share an id, neither stays behind when both are gone', () => {
  // The key is the first letter, so "a1" and "a2" both give "a"; with equal keys React may leave
  // one of them behind after the rerender.
  const list = (texts: string[]) => <ListSection data={texts} keyExtractor={(text) => text[0]!} renderItem={(text) => `${text} `} />
  const { container, rerender } = render(list(['a1', 'a2', 'b1']))
  expect(container.textContent).toBe('a1 a2 b1 ')
  rerender(list(['b1']))
  expect(container.textContent).toBe('b1 ')
})
