import { useTranslation } from '@/i18n'
import { ScanIcon } from '@/icons'
import { InputField, TapArea } from '@/ui'
import { colors } from '@/ui/tokens'
import { MAX_MEMO_LENGTH } from '../session'

type SendCryptoMemoFieldProps = {
  value: string
  onChangeText: (text: string) => void
  /** Of a friend, where it is known. */
  name?: string
  /** For the memos of exchanges, which are codes. */
  onScanPress?: () => void
}

/** Goes with the money, to a friend or a wallet. */
export function SendCryptoMemoField({ value, onChangeText, name, onScanPress }: SendCryptoMemoFieldProps) {
  const { t } = useTranslation()
  return (
    <InputField
      value={value}
      onChangeText={onChangeText}
      placeholder={t(onScanPress ? 'send.amount.memoOptional' : name ? 'send.amount.memoForName' : 'send.amount.memoPlaceholder')}
      autoCapitalize={onScanPress ? 'none' : 'sentences'}
      maxLength={MAX_MEMO_LENGTH}
      trailing={
        onScanPress && (
          <TapArea accessibilityLabel={t('send.amount.scanMemo')} onPress={onScanPress} style={{ padding: 8, margin: -8 }}>
            <ScanIcon size={20} color={colors.text.tertiary} />
          </TapArea>
        )
      }
    />
  )
}
