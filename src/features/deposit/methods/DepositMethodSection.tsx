/*
 * Lists deposit methods as rows in a card, with a heading if a title is given. The texts are
 * looked up by method id, and a press hands the whole method back to the caller.
 */
import { codeText, useTranslation } from '@/i18n'
import { SettingsRow, SettingsSection, SettingsSectionCard } from '@/ui/settings'
import type { DepositMethod } from './deposit-methods'
import { DepositMethodIcon, type AddressIcon } from './DepositMethodIcon'

type DepositMethodSectionProps = {
  title?: string
  methods: readonly DepositMethod[]
  disabledMethodIds: readonly string[]
  addressIcon: AddressIcon
  onMethodPress: (method: DepositMethod) => void
}

export function DepositMethodSection({ title, methods, disabledMethodIds, addressIcon, onMethodPress }: DepositMethodSectionProps) {
  const { t } = useTranslation()
  // An empty group draws nothing, so no heading stands over an empty card.
  if (!methods.length) return null
  // An id and a line make the key, as in `${id}.title`. The wrapped `t` adds the token's symbol to
  // each lookup, so a text can name what the address receives.
  const textOf = ({ id }: DepositMethod, line: 'title' | 'subtitle') =>
    codeText((key, options) => t(key, { ...options, token: addressIcon.symbol }), 'deposit.methods', `${id}.${line}`, '')
  const rows = methods.map((method) => (
    <SettingsRow
      key={method.id}
      icon={<DepositMethodIcon method={method} addressIcon={addressIcon} />}
      title={textOf(method, 'title')}
      subtitle={textOf(method, 'subtitle')}
      titleLines={2}
      subtitleLines={2}
      dense
      disabled={disabledMethodIds.includes(method.id)}
      onPress={() => onMethodPress(method)}
    />
  ))
  // Disabled methods are still listed in either form; their rows just carry the disabled flag.
  return title ? (
    <SettingsSection elevated title={title}>
      {rows}
    </SettingsSection>
  ) : (
    <SettingsSectionCard elevated>{rows}</SettingsSectionCard>
  )
}
