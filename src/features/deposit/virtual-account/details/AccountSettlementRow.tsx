/*
 * Shows the currency into which an account converts what it receives, with an info button that
 * opens an explanation. Whether the explanation is open is the one piece of state: the info button
 * sets it, and both the modal's own dismissal and its main button clear it. Row and modal use the
 * same currency label, so they agree.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { InfoFilledIcon, InfoIcon } from '@/icons'
import { AlertModal, CountryFlag, RowButton, SHEET_ICON_INNER_SIZE, SheetIconBadge, Text } from '@/ui'
import { SettingsSectionCard } from '@/ui/settings'
import { colors, typographyStyles } from '@/ui/tokens'
import { settlementCountryCode, settlementCurrencyLabel } from '../settlement/options'
import { AccountDetailRow } from './AccountDetailRow'

/** Into what an account turns the money that it receives. */
export function AccountSettlementRow({ token }: { token: string }) {
  const { t } = useTranslation()
  const [isExplained, setExplained] = useState(false)
  const currency = settlementCurrencyLabel(token)
  // Can be missing, and then the currency stands without a flag.
  const countryCode = settlementCountryCode(token)
  // Serves twice, as the modal's heading and as the spoken name of the info button, which shows an
  // icon and no text.
  const heading = t('virtualAccount.details.conversionInfo.title', { currency })
  // Also serves as onOpenChange and ignores the value passed there, so whatever change the modal
  // reports closes it. Opening goes through the info button.
  const close = () => setExplained(false)
  return (
    <SettingsSectionCard elevated>
      <AccountDetailRow
        label={t('virtualAccount.details.autoConvertsTo')}
        trailing={
          <RowButton accessibilityLabel={heading} onPress={() => setExplained(true)}>
            <InfoIcon size={16} color={colors.text.tertiary} />
          </RowButton>
        }
      >
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
          {countryCode && <CountryFlag isoCode={countryCode} size={16} />}
          <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary">
            {currency}
          </Text>
        </View>
      </AccountDetailRow>
      <AlertModal
        open={isExplained}
        onOpenChange={close}
        icon={
          <SheetIconBadge inset backgroundColor={colors.accent.orange}>
            <InfoFilledIcon size={SHEET_ICON_INNER_SIZE} color={colors.text.primary} />
          </SheetIconBadge>
        }
        heading={heading}
        body={t('virtualAccount.details.conversionInfo.body', { currency })}
        primary={{ label: t('kyc.common.okay'), onPress: close }}
      />
    </SettingsSectionCard>
  )
}
