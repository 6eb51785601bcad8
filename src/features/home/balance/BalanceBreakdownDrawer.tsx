/*
 * Lays out the parts of the balance in a drawer: the total once more at the top, in its plain form
 * since it gets no press handler, and below it a row for each part. It reads nothing itself; the
 * figures and the open state come from the caller, and the rows keep the order they arrive in.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CardIcon, DollarIcon, TabEarnIcon, TabInvestIcon, type IconComponent } from '@/icons'
import { BottomDrawer } from '@/ui'
import { Disc } from '@/ui/Disc'
import { SettingsRow, SettingsSectionCard } from '@/ui/settings'
import { colors } from '@/ui/tokens'
import { BalanceBlock } from './BalanceBlock'
import type { BreakdownKey } from './breakdown'
import type { Balance } from './use-balance'

/**
 * A new key does not compile until it has a look here. The same key also picks the row's title and
 * subtitle, so it needs those texts too.
 */
const LOOKS: Record<BreakdownKey, { Icon: IconComponent; color: string }> = {
  cash: { Icon: DollarIcon, color: colors.accent.blue },
  savings: { Icon: TabEarnIcon, color: colors.accent.purple },
  investments: { Icon: TabInvestIcon, color: colors.accent.green },
  spending: { Icon: CardIcon, color: colors.accent.orange },
}

type BalanceBreakdownDrawerProps = Balance & { open: boolean; onOpenChange: (open: boolean) => void }

export function BalanceBreakdownDrawer({ open, onOpenChange, total, missing, breakdown }: BalanceBreakdownDrawerProps) {
  const { t } = useTranslation()
  return (
    <BottomDrawer fitContent open={open} onOpenChange={onOpenChange}>
      <View style={{ width: '100%', gap: 24 }}>
        <BalanceBlock balance={total} missing={missing} />
        <SettingsSectionCard elevated>
          {breakdown.map(({ key, value }) => (
            <SettingsRow
              key={key}
              dense
              icon={<LineIcon {...LOOKS[key]} />}
              title={t(`home.breakdown.${key}`)}
              subtitle={t(`home.breakdown.${key}Subtitle`)}
              trailing="value"
              value={value}
            />
          ))}
        </SettingsSectionCard>
      </View>
    </BottomDrawer>
  )
}

/**
 * Stands below its use, which works because it is first read when the drawer draws, after the
 * module has run.
 */
const LineIcon = ({ Icon, color }: { Icon: IconComponent; color: string }) => (
  <Disc size={40} color={color}>
    <Icon size={20} color={colors.text.primary} />
  </Disc>
)
