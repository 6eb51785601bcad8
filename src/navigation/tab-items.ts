import type { TextKey } from '@/i18n'
import { TabEarnIcon, TabHomeIcon, TabInvestIcon, TabMoreIcon, type IconComponent } from '@/icons'
import { colors } from '@/ui/tokens'

export const TAB_BAR_HEIGHT = 62
export const APP_TAB_ICON_SIZE = 28

export const tabActiveColor = colors.text.primary
export const tabInactiveColor = colors.text.tertiary

export const appTabIcons = { home: TabHomeIcon, earn: TabEarnIcon, invest: TabInvestIcon, more: TabMoreIcon } satisfies Record<string, IconComponent>

export type TabItem = { name: string; icon: keyof typeof appTabIcons; labelKey: TextKey; disabled: boolean; soon: boolean }

/** A tab's name is that of its route group. */
export const TAB_ITEMS: readonly TabItem[] = [
  { name: '(home)', icon: 'home', labelKey: 'home.tabs.home', disabled: false, soon: false },
  { name: '(earn)', icon: 'earn', labelKey: 'home.tabs.earn', disabled: true, soon: true },
  { name: '(invest)', icon: 'invest', labelKey: 'home.tabs.invest', disabled: true, soon: true },
  { name: '(more)', icon: 'more', labelKey: 'home.tabs.more', disabled: true, soon: true },
]
