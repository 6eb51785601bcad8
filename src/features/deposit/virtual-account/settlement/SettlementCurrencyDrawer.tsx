/*
 * Asks in a bottom drawer which currency deposits are settled in, and has the opening of the
 * account confirmed. The choice belongs to the parent: a row reports its token through
 * `onValueChange`, and the new value comes back as a prop. What is drawn comes from a copy of
 * `value` and `schema`, which follows the props only while the drawer is open. The loading state
 * and the error toast are driven from outside too.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import type { useDynamicErrorToast } from '@/failures'
import { BottomDrawer, Button, CountryFlag, Toast } from '@/ui'
import { useLowWindow } from '@/ui/hooks'
import { SettingsRow, SettingsSectionCard } from '@/ui/settings'
import { schemaLabel } from '../corridor/corridors'
import { RichNote } from '../RichNote'
import { SETTLEMENT_OPTIONS } from './options'

type SettlementCurrencyDrawerProps = {
  open: boolean
  onOpenChange: (open: boolean) => void
  /** The chosen token. */
  value: string
  onValueChange: (token: string) => void
  onConfirm: () => void
  /** The account is being opened. */
  confirming?: boolean
  errorToast: Pick<ReturnType<typeof useDynamicErrorToast>, 'visible' | 'message' | 'icon' | 'tone'>
  /** The kind of account that is being opened. */
  schema?: string
}

/** The last question before an account is opened. */
export function SettlementCurrencyDrawer({
  open,
  onOpenChange,
  value,
  onValueChange,
  onConfirm,
  confirming = false,
  errorToast: { visible, message, icon, tone },
  schema,
}: SettlementCurrencyDrawerProps) {
  const { t } = useTranslation()
  // On a low window the disclaimer moves out of the footer to below the options, which leaves the
  // footer to the button.
  const isLow = useLowWindow()
  const disclaimer = <RichNote i18nKey="virtualAccount.settlement.disclaimer" />
  // While it slides away it still shows what it was about.
  const [asked, setAsked] = useState({ value, schema })
  // Set while rendering, so React renders again with the new copy before the old one is painted.
  // The comparison ends the loop, as both fields are equal after the update. If the parent clears
  // `schema` together with `open`, the copy stays and the subtitle still names the corridor.
  if (open && (asked.value !== value || asked.schema !== schema)) setAsked({ value, schema })
  return (
    <BottomDrawer
      extendContentBottom
      open={open}
      onOpenChange={onOpenChange}
      title={t('virtualAccount.settlement.title')}
      subtitle={asked.schema ? t('virtualAccount.settlement.forCorridor', { schema: schemaLabel(asked.schema) }) : t('virtualAccount.settlement.subtitle')}
      overlay={<Toast {...{ visible, message, icon, tone }} />}
      footer={
        <View style={{ gap: 16 }}>
          {!isLow && disclaimer}
          <Button fullWidth loading={confirming} onPress={onConfirm}>
            {t('virtualAccount.settlement.confirm')}
          </Button>
        </View>
      }
    >
      <SettingsSectionCard elevated>
        {SETTLEMENT_OPTIONS.map(({ token, currency, countryCode }) => (
          <SettingsRow
            key={token}
            height="tall"
            icon={<CountryFlag isoCode={countryCode} size={40} />}
            title={t(`virtualAccount.settlement.options.${currency}`)}
            subtitle={currency}
            trailing="select"
            selected={token === asked.value}
            disabled={confirming}
            onPress={() => onValueChange(token)}
          />
        ))}
      </SettingsSectionCard>
      {isLow && <View style={{ paddingVertical: 16 }}>{disclaimer}</View>}
    </BottomDrawer>
  )
}
