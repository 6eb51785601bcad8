import type { ReactNode } from 'react'
import { colors } from '../tokens/palette'
import { FixedScreen } from './FixedScreen'
import type { ScreenListProps } from './ScreenList'
import { ScrollingScreen } from './ScrollingScreen'

export type AppScreenShellProps<Item = unknown> = {
  children?: ReactNode
  onBack?: () => void
  /** Shown in place of the back button. */
  onClose?: () => void
  headerRight?: ReactNode
  /** Without it the screen has no title and cannot be pulled to refresh. */
  scrollable?: boolean
  /** Stands below the content, above tab bar and keyboard. */
  footer?: ReactNode
  /** What lies behind the screen shows through, whatever `glow` says. */
  transparent?: boolean
  headerBlur?: boolean
  /** Stays free below the field that has the focus, above the footer and its fade. */
  spaceBelowField?: number
  glow?: boolean
  title?: string
  /** On one line, where a low window needs its room. */
  titleFits?: boolean
  onRefresh?: () => void
  refreshing?: boolean
  /** Many rows as the scrolling content; title and children become the list's header. */
  list?: ScreenListProps<Item>
}

/** The frame of a signed-in screen. */
export function AppScreenShell<Item = unknown>({
  scrollable = true,
  transparent = false,
  glow = false,
  headerBlur = false,
  title,
  titleFits,
  onRefresh,
  refreshing = false,
  list,
  spaceBelowField,
  ...frame
}: AppScreenShellProps<Item>) {
  const background = transparent || glow ? 'transparent' : colors.surface.primary
  if (!scrollable) return <FixedScreen {...frame} headerBlur={headerBlur} background={background} />
  const backdrop = transparent ? 'none' : glow ? 'glow' : 'plain'
  return <ScrollingScreen {...frame} {...{ title, titleFits, background, backdrop, onRefresh, refreshing, list, spaceBelowField }} />
}
