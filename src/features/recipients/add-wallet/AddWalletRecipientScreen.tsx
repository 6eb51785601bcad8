/*
 * Collects an address and a name for a wallet and saves them as a contact. The address is typed or
 * comes from a scan, which the host hands in as props, and the resolver judges both fields on
 * submit. A successful save fills `saved`, which gives the success alert its recipient; closing
 * that alert is what leaves the screen.
 */
import { useEffect } from 'react'
import { Text as PlainText, View } from 'react-native'
import { useSaveWalletContact } from '@/api'
import { TranslatedRichText, useTranslation } from '@/i18n'
import { InputField, KeyboardAvoidingView, Text } from '@/ui'
import { Form, FormField, SubmitButton, useForm } from '@/ui/form'
import { AppScreenShell } from '@/ui/layout'
import { colors, typographyStyles } from '@/ui/tokens'
import { AddedAlert } from '../AddedAlert'
import { ScanButton } from '../ScanButton'
import { cryptoWalletRecipientFromAddress } from '../wallet-address'
import { addWalletRecipientResolver, type WalletDraft } from './wallet-form'

type AddWalletRecipientScreenProps = {
  onBack: () => void
  onScanPress?: () => void
  /** Fills the field, whatever stands there. */
  scannedAddress?: string
  /** Another one with each scan, be it of the same code. */
  scan?: string
}

/**
 * A save that fails keeps the screen and its texts, and Add can be pressed again. Blanks are cut
 * off on submit, not while typing, so ' Savings ' is saved as 'Savings'.
 */
export function AddWalletRecipientScreen({ onBack, onScanPress, scannedAddress, scan }: AddWalletRecipientScreenProps) {
  const { t } = useTranslation()
  // The resolver trims `name` without a check, so the field must start as a string and not as
  // undefined.
  const form = useForm<WalletDraft>({ defaultValues: { address: '', name: '' }, resolver: addWalletRecipientResolver })
  const { control, setValue } = form
  // `saved` is undefined until a save succeeds and so doubles as the signal for the alert.
  const { mutateAsync: saveWallet, data: saved } = useSaveWalletContact()

  // `scan` is not read inside, but without it among the dependencies a second scan of the same
  // code would change nothing. An address with scan '1' fills the field, the same pair again
  // leaves later corrections alone, and the same address with scan '2' fills it anew.
  useEffect(() => {
    // Only the address is set, so a name typed before stays. Validating at once shows the error
    // for a scanned text that is no wallet address.
    if (scannedAddress !== undefined) setValue('address', scannedAddress, { shouldValidate: true, shouldTouch: true })
  }, [scannedAddress, scan, setValue])

  return (
    <Form form={form} onSubmit={({ address, name }) => saveWallet({ label: name.trim(), solanaAddress: address.trim() })} onFailure={() => {}}>
      <KeyboardAvoidingView style={{ flex: 1 }}>
        <AppScreenShell title={t('send.addWalletRecipient.title')} onBack={onBack} footer={<SubmitButton>{t('send.addWalletRecipient.add')}</SubmitButton>}>
          <View style={{ padding: 16, paddingBottom: 0, gap: 16 }}>
            <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
              <TranslatedRichText i18nKey="send.addWalletRecipient.subtitle" components={ACCENT} />
            </Text>
            <FormField control={control} name="address" errors={{ validate: t('send.addWalletRecipient.addressInvalid') }} isComplete={isAnything}>
              {(field) => (
                <InputField
                  {...field}
                  label={t('send.addWalletRecipient.addressLabel')}
                  placeholder={t('send.addWalletRecipient.addressPlaceholder')}
                  autoCapitalize="none"
                  trailing={onScanPress && <ScanButton label={t('send.recipient.scan')} onPress={onScanPress} />}
                />
              )}
            </FormField>
            <FormField control={control} name="name">
              {(field) => (
                <InputField {...field} label={t('send.addWalletRecipient.nameLabel')} placeholder={t('send.addWalletRecipient.namePlaceholder')} autoCapitalize="words" />
              )}
            </FormField>
          </View>
        </AppScreenShell>
      </KeyboardAvoidingView>
      <AddedAlert
        recipient={saved && cryptoWalletRecipientFromAddress(saved.solanaAddress, saved.label)}
        heading={t('send.addWalletRecipient.success.title')}
        body={t('send.addWalletRecipient.success.body', { name: saved?.label ?? '' })}
        onClose={onBack}
      />
    </Form>
  )
}

/**
 * Made once for the module, so `TranslatedRichText` gets the same object at each render.
 */
const ACCENT = { accent: <PlainText style={[typographyStyles.subheadlineRegular, { color: colors.accent.blue }]} /> }

/**
 * Any text in the address field counts as complete, where an IBAN has to reach a least length
 * first.
 */
const isAnything = () => true
