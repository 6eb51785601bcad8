// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'
import { ProfileActionCard, ProfileAvatarHeader, ProfileFormScreenLayout } from '.'

/**
 * Found by its English accessible name, so the label of the sheet's button must come out as Done
 * here.
 */
const pressDone = () => fireEvent.click(screen.getByRole('button', { name: 'Done' }))
/**
 * Sent to the document on key up, not to an element of the page.
 */
const goBack = () => fireEvent.keyUp(document, { key: 'Escape' })

// Both orders are run, because the second way of closing comes right after the first, while the
// sheet may still be fading.
test.each([
  ['its button', pressDone, goBack],
  ['the way back', goBack, pressDone],
])('a success closed by %s leaves the page, and only once', async (_, first, second) => {
  // The same mock serves as onBack and onSuccessDismiss, so a second closing that fell through to
  // the page's own way back would be counted as well.
  const leave = vi.fn()
  function Page() {
    const [isDone, setDone] = useState(true)
    const texts = { title: 'Name', subtitle: 'Seen by others', successBody: 'Changed' }
    return (
      <ProfileFormScreenLayout
        {...texts}
        icon={null}
        iconBackgroundColor="blue"
        onBack={leave}
        successOpen={isDone}
        onSuccessOpenChange={setDone}
        onSuccessDismiss={leave}
      >
        {null}
      </ProfileFormScreenLayout>
    )
  }
  render(<Page />, inApp)
  await screen.findByText('Changed')
  first()
  second()
  expect(leave).toHaveBeenCalledOnce()
})

// Each case ends with what the button must hold: its text, the number of pictures and the number
// of spinners. The last case has initials and a picture too, yet expects '', 0 and 1.
test.each([
  ['initials without a picture', { initials: 'AB' }, 'AB', 0, 0],
  ['a picture', { initials: 'AB', avatarUrl: '/ada.png' }, '', 1, 0],
  ['that something is under way, before all else', { initials: 'AB', avatarUrl: '/ada.png', loading: true }, '', 0, 1],
])('the avatar shows %s, and can be pressed', (_, avatar, text, pictures, spinners) => {
  const onAvatarPress = vi.fn()
  // The case is spread last, so that its loading: true replaces the false given before it.
  render(<ProfileAvatarHeader loading={false} name="Ada" handle="@ada" onAvatarPress={onAvatarPress} {...avatar} />, inApp)
  const button = screen.getByRole('button', { name: 'Change avatar' })
  expect([button.textContent, button.querySelectorAll('img').length, button.querySelectorAll('[role=progressbar]').length]).toEqual([text, pictures, spinners])
  fireEvent.click(button)
  expect(onAvatarPress).toHaveBeenCalledOnce()
})

test('only a card that leads somewhere is a button', () => {
  const card = { icon: null, iconBackgroundColor: 'blue', title: 'Free Plan', subtitle: 'Yours' }
  const { rerender } = render(<ProfileActionCard {...card} />, inApp)
  expect(screen.queryByRole('button')).toBeNull()
  rerender(<ProfileActionCard {...card} onPress={() => {}} />)
  // The title and subtitle run together because textContent joins them without a space.
  expect(screen.getByRole('button').textContent).toBe('Free PlanYours')
})
