// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { Pressable } from 'react-native'
import { expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'
import { phone } from '@/testing/phone'
import { TextLink } from './TextLink'
import { typographyStyles } from './tokens/text-styles'

test('a link in a row can be reached and opened by keys, which leave the row alone', () => {
  // Stands for the row's own action, which a key meant for the link must not set off.
  const tick = vi.fn()
  render(
    <Pressable role="checkbox" onPress={tick}>
      <TextLink address="https://a/terms" look={typographyStyles.bodyRegular}>
        Terms
      </TextLink>
    </Pressable>,
    inApp,
  )
  const link = screen.getByRole('link')
  expect(link.tabIndex).toBe(0)
  // Both halves of the keystroke are sent, since a press by key may be acted on when the key goes
  // down or when it comes up.
  fireEvent.keyDown(link, { key: 'Enter' })
  fireEvent.keyUp(link, { key: 'Enter' })
  expect(phone().linksOut.opened).toEqual(['https://a/terms'])
  // Key events bubble from the link to the row, so no call here means that the link kept Enter to
  // itself.
  expect(tick).not.toHaveBeenCalled()
})
