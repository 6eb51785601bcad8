/*
 * Shows the details of a bank account below optional tabs and lets the person move on by tap or
 * swipe. The parent holds the active tab: useTabSlide turns a tap or swipe into an index, which
 * goes out as an id through onTabChange. The pane holds either the activation content or Details,
 * which draws nothing without details, a message while the account is pending, and otherwise the
 * settlement row and the lines to copy.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { useTranslation } from '@/i18n'
import { BankIcon } from '@/icons'
import { EmptyState } from '@/ui'
import { SettingsSectionCard } from '@/ui/settings'
import { colors } from '@/ui/tokens'
import { AccountTabsSwitch, type AccountTab } from '../tabs/AccountTabsSwitch'
import { SlidingPane } from '../tabs/SlidingPane'
import { SteadyHeight } from '../tabs/SteadyHeight'
import { useTabSlide, type Step } from '../tabs/use-tab-slide'
import type { VirtualAccountDetails } from './account-details'
import { AccountDetailCopyRow } from './AccountDetailRow'
import { AccountSettlementRow } from './AccountSettlementRow'

type AccountDetailsBodyProps = {
  details?: VirtualAccountDetails
  tabs?: readonly AccountTab[]
  activeTabId?: string
  onTabChange: (id: string) => void
  /** A swipe leads to another account rather than to the next tab. Tells whether there was one. */
  onSwipe?: (step: Step) => boolean
  /** What else than the tab tells the panes apart. */
  paneKey?: string
  onCopy: (value: string) => void
  /** Shown in place of details. */
  activation?: ReactNode
  /** The token into which the account turns what it receives. */
  settlement?: string
}

/**
 * What remains in content is details, settlement and onCopy, which go on to Details as they are.
 */
export function AccountDetailsBody({ tabs = [], activeTabId, onTabChange, onSwipe, paneKey = '', activation, ...content }: AccountDetailsBodyProps) {
  const activeIndex = tabs.findIndex(({ id }) => id === activeTabId)
  // The "!" holds as long as useTabSlide reports an index below the tabs.length that it is given.
  const { switchTab, swipe, paneProps } = useTabSlide(activeIndex, tabs.length, (index) => onTabChange(tabs[index]!.id), onSwipe)
  // The pane's id joins paneKey and the tab: 'EUR' and 'a' give "EUR:a". Another account thus
  // counts as another pane even where the tab id is the same or there are no tabs.
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View style={{ flexGrow: 1, gap: 16, paddingTop: 8 }}>
        {tabs.length > 1 && <AccountTabsSwitch tabs={tabs} activeIndex={activeIndex} onChange={switchTab} />}
        <SteadyHeight>
          <SlidingPane id={`${paneKey}:${activeTabId ?? 'single'}`} {...paneProps}>
            {activation ?? <Details {...content} />}
          </SlidingPane>
        </SteadyHeight>
      </View>
    </GestureDetector>
  )
}

function Details({ details, settlement, onCopy }: Pick<AccountDetailsBodyProps, 'details' | 'settlement' | 'onCopy'>) {
  const { t } = useTranslation()
  if (!details) return null
  // The message also takes the place of the settlement row, not just of the fields.
  if (details.pending) {
    return (
      <EmptyState
        pt={40}
        pb={40}
        icon={<BankIcon size={40} color={colors.text.secondary} />}
        title={t('virtualAccount.details.pending.title')}
        description={t('virtualAccount.details.pending.description')}
      />
    )
  }
  return (
    <View style={{ gap: 16 }}>
      {settlement && <AccountSettlementRow token={settlement} />}
      <SettingsSectionCard elevated>
        {details.local.fields.map((field, index) => (
          <AccountDetailCopyRow key={index} field={field} onCopy={onCopy} />
        ))}
      </SettingsSectionCard>
    </View>
  )
}
