import { useTranslation } from '@/i18n'
import { InputField } from '@/ui'

type SendBankPurposeFieldProps = { value: string; onChangeText: (text: string) => void }

/** What a bank transfer is for. */
export function SendBankPurposeField({ value, onChangeText }: SendBankPurposeFieldProps) {
  const { t } = useTranslation()
  return <InputField value={value} onChangeText={onChangeText} placeholder={t('send.amount.memoOptional')} autoCapitalize="sentences" />
}
