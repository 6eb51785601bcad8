/*
 * Draws the form for a card's number, expiry date and CVV and hands the finished draft to the
 * host. Typed text passes through a formatter before it reaches the form, so the form's state
 * holds the spaced number and the slashed date, and cardEntryResolver judges that formatted text.
 * A submit that passes the resolver goes to hand, which gives the draft to the host and then
 * clears the form. The scan button reads no card: it shows a toast.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CardEmptyIcon, ScanIcon } from '@/icons'
import { formatCardNumberInput } from '@/money'
import { InputField, KeyboardAvoidingView, Text, toast } from '@/ui'
import { Form, FormField, SubmitButton, useForm } from '@/ui/form'
import { AppScreenShell } from '@/ui/layout'
import { typographyStyles } from '@/ui/tokens'
import { ScanButton } from '../ScanButton'
import { cardEntryResolver, createEmptyCardEntryDraft, cvvDigitsOnly, formatCardExpiryInput, type CardEntryDraft } from './draft'

type CardEntryScreenProps = {
  title: string
  /**
   * Arrives ready to show, like the title. The screen translates just its own labels, placeholders
   * and scan texts.
   */
  continueLabel: string
  /**
   * Tested for truth, so an empty string draws nothing, the same as leaving it out.
   */
  disclaimer?: string
  onBack: () => void
  /** Gets a valid card. This screen forgets it at once. */
  onContinue: (draft: CardEntryDraft) => void
}

/**
 * In each input the spread of field comes before onChangeText, so the formatting handler replaces
 * the field's own. The other way round, raw text would get into the form.
 */
export function CardEntryScreen({ title, continueLabel, disclaimer, onBack, onContinue }: CardEntryScreenProps) {
  const { t } = useTranslation()
  // The blanks keep the inputs controlled from the first render, and they are what reset() goes
  // back to.
  const form = useForm<CardEntryDraft>({ defaultValues: createEmptyCardEntryDraft(), resolver: cardEntryResolver })
  const { control, reset } = form
  const hand = (draft: CardEntryDraft) => {
    // The host gets the draft before the form is cleared. If this call throws, reset is skipped
    // and the typed card stays in the fields. Work that the host starts here is not awaited.
    onContinue(draft)
    // Without this, a person who comes back while the screen is still mounted would find the last
    // number and CVV filled in.
    reset()
  }

  return (
    <Form form={form} onSubmit={hand}>
      <KeyboardAvoidingView style={{ flex: 1 }}>
        <AppScreenShell title={title} onBack={onBack} footer={<SubmitButton>{continueLabel}</SubmitButton>}>
          <View style={{ padding: 16, paddingBottom: 0, gap: 16 }}>
            <FormField control={control} name="cardNumber">
              {(field) => (
                <InputField
                  {...field}
                  onChangeText={(text) => field.onChangeText(formatCardNumberInput(text))}
                  variant="card"
                  label={t('cardEntry.fields.cardNumber')}
                  placeholder={t('cardEntry.placeholders.cardNumber')}
                  keyboardType="number-pad"
                  textContentType="creditCardNumber"
                  autoFocus
                  icon={<CardEmptyIcon size={22} opacity={1} />}
                  trailing={<ScanButton label={t('cardEntry.scan')} onPress={() => toast.show(t('cardEntry.scanComingSoon'), { icon: <ScanIcon size={16} /> })} />}
                />
              )}
            </FormField>
            <View style={{ flexDirection: 'row', gap: 16 }}>
              <View style={{ flex: 1 }}>
                <FormField control={control} name="expiryDate">
                  {(field) => (
                    <InputField
                      {...field}
                      onChangeText={(text) => field.onChangeText(formatCardExpiryInput(text))}
                      label={t('cardEntry.fields.expiryDate')}
                      placeholder={t('cardEntry.placeholders.expiryDate')}
                      keyboardType="number-pad"
                      textContentType="none"
                      maxLength={5}
                    />
                  )}
                </FormField>
              </View>
              <View style={{ flex: 1 }}>
                <FormField control={control} name="cvv">
                  {(field) => (
                    <InputField
                      {...field}
                      onChangeText={(text) => field.onChangeText(cvvDigitsOnly(text))}
                      label={t('cardEntry.fields.cvv')}
                      placeholder={t('cardEntry.placeholders.cvv')}
                      keyboardType="number-pad"
                      textContentType="none"
                      maxLength={4}
                      secureTextEntry
                    />
                  )}
                </FormField>
              </View>
            </View>
            {disclaimer ? (
              <Text {...typographyStyles.caption1Regular} color="$textTertiary" textAlign="center">
                {disclaimer}
              </Text>
            ) : null}
          </View>
        </AppScreenShell>
      </KeyboardAvoidingView>
    </Form>
  )
}
