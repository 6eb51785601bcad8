// @vitest-environment jsdom
import { render, screen } from '@testing-library/react'
import { Text } from 'react-native'
import { expect, test } from 'vitest'
import { inApp } from '@/testing/in-app'
import { AppScreenShell, type AppScreenShellProps } from './AppScreenShell'
import { connectTabBar } from './tab-bar'

/**
 * Serves wherever a callback is needed, as these tests look only at what is drawn.
 */
const leave = () => {}

function show(props: AppScreenShellProps) {
  render(
    <AppScreenShell {...props}>
      <Text>Content</Text>
    </AppScreenShell>,
    inApp,
  )
}

// Each row gives a name, the props and the labels of all buttons expected. HeaderLeft looks at
// `onClose` first, so with both callbacks only the close button appears.
test.each<[string, AppScreenShellProps, string[]]>([
  ['both ways out leave the close button', { onBack: leave, onClose: leave }, ['Close']],
  ['a way back', { onBack: leave }, ['Back']],
  ['no way out', {}, []],
  ['a fixed frame has the same buttons', { onBack: leave, onClose: leave, scrollable: false }, ['Close']],
])('%s', (_, props, buttons) => {
  show(props)
  expect(screen.queryAllByRole('button').map((button) => button.getAttribute('aria-label'))).toEqual(buttons)
})

// Both screens stand in the document together, told apart by their titles. LargeTitle and
// AppStickyHeader each draw 'Activity', hence two; the shell hands FixedScreen neither title nor
// refresh properties.
test('a large title has its small one in the header, and a fixed frame neither', () => {
  show({ title: 'Activity' })
  show({ title: 'Fixed', scrollable: false, onRefresh: leave, refreshing: true })
  expect(screen.getAllByText('Activity')).toHaveLength(2)
  expect(screen.queryByText('Fixed')).toBeNull()
  expect(screen.queryByRole('progressbar')).toBeNull()
})

// The sums follow ScreenFooter: 34 is the lower inset, 62 the tab bar and 24 the gap that stays.
// Uncovered that makes 120, covered only 24.
test.each([
  ['clears the bars of system and app', 62, false, 34 + 24 + 62],
  ['clears the bar of the system alone', 0, false, 34 + 24],
  ['stands close above a keyboard that covers both', 62, true, 24],
])('a footer %s', (_, tabBar, isCovered, gap) => {
  // Connected before rendering, because ScreenFooter reads both hooks while it renders.
  const disconnect = connectTabBar({ useTabBarOffset: () => tabBar, useKeyboardCoversBottomBar: () => isCovered })
  show({ footer: <Text>Continue</Text> })
  // FadingFooter adds no element around the text, so its parent is ScreenFooter's padded view.
  expect(getComputedStyle(screen.getByText('Continue').parentElement!).paddingBottom).toBe(`${gap}px`)
  disconnect()
})
