/*
 * Describes the tabs and holds the bar's measures and colours.
 */
import type { TextKey } from '@/i18n'
import { colors } from '@/ui/tokens'

/**
 * Screens leave this much room while the bar is visible, and a keyboard covers the bar only when
 * it is taller.
 */
export const TAB_BAR_HEIGHT = 62
export const APP_TAB_ICON_SIZE = 28

export const tabActiveColor = colors.text.primary
export const tabInactiveColor = colors.text.tertiary

/**
 * The name is compared with the first route segment, so its parentheses belong to it.
 */
export type TabItem = { name: string; icon: 'home' | 'earn' | 'invest' | 'more'; labelKey: TextKey; disabled: boolean; soon: boolean }

/** A tab's name is that of its route group. */
export const TAB_ITEMS: readonly TabItem[] = [
  { name: '(home)', icon: 'home', labelKey: 'home.tabs.home', disabled: false, soon: false },
  { name: '(earn)', icon: 'earn', labelKey: 'home.tabs.earn', disabled: true, soon: true },
  { name: '(invest)', icon: 'invest', labelKey: 'home.tabs.invest', disabled: true, soon: true },
  { name: '(more)', icon: 'more', labelKey: 'home.tabs.more', disabled: true, soon: true },
]
