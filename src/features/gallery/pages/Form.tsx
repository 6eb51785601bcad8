/*
 * Shows a long form with validation, dependent fields and a footer that floats over the scrolled
 * content. Typed values live in the form object, and pressing Save passes them through the check
 * before the simulated save runs. A save ends in a line of text in the footer or in an alert. The
 * measured footer height goes back into the scroll view, so that the last field can be scrolled
 * clear of it.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { AlertModal, Button, CountryPicker, DateInput, dismissKeyboard, FormScrollView, InputField, OptionPicker, PhoneInput, Text } from '@/ui'
import { Form, FormChoice, FormField, SubmitButton, useForm } from '@/ui/form'
import { useKeyboardHeight, useKeyboardVisible } from '@/ui/hooks'
import { colors, typographyStyles } from '@/ui/tokens'

/**
 * The keys are form field names and the texts their placeholders. Fields are drawn in this order,
 * and each key must also exist in EMPTY.
 */
const ADDRESS = { street: 'Street', house: 'House number', postcode: 'Postcode', city: 'City' } as const

/**
 * Both the starting values and the source of the Values type. The assertions widen what would be
 * inferred: country may become null, and topics would otherwise not be known as a list of strings.
 */
const EMPTY = {
  firstName: '',
  lastName: '',
  street: '',
  house: '',
  postcode: '',
  city: '',
  country: 'US' as string | null,
  region: '',
  born: '',
  phoneCountry: 'GR',
  phone: '',
  topics: [] as string[],
  email: '',
}

type Values = typeof EMPTY
type Errors = Partial<Record<keyof Values, { type: 'required' | 'invalid' }>>

/**
 * Answers in the shape a form resolver returns: either the values with no errors, or errors with
 * no values. Trimming is for the test only; the values go on as typed.
 */
function check(values: Values) {
  const errors: Errors = {}
  if (!values.firstName.trim()) errors.firstName = { type: 'required' }
  // The date may stay empty. Once begun it must have the full shape: 01.02.1990 passes and
  // 1.2.1990 does not. Only the shape is tested, not the calendar.
  if (values.born && !/^\d\d\.\d\d\.\d{4}$/.test(values.born)) errors.born = { type: 'invalid' }
  if (!values.email.trim()) errors.email = { type: 'required' }
  else if (!/^\S+@\S+\.\S+$/.test(values.email.trim())) errors.email = { type: 'invalid' }
  return Object.keys(errors).length ? { values: {}, errors } : { values, errors: {} }
}

const TOPICS = ['News', 'Prices', 'Offers'].map((label) => ({ id: label.toLowerCase(), label }))

/** A long form under a floating footer. Only the United States have regions, and every other save fails, the first one too. */
export default function FormPage() {
  const scrollY = useSharedValue(0)
  // It is 0 until the footer has been laid out. It then serves twice: as the covered strip at the
  // bottom and, with 16 added, as the padding below the last field. A footer 180 high gives a
  // padding of 196.
  const [footerHeight, setFooterHeight] = useState(0)
  const form = useForm<Values>({ defaultValues: EMPTY, resolver: check })
  // The watched country decides whether the region field is drawn. The phone's country is a value
  // of its own beside the number, so it is read with watch and written with setValue.
  const { control, watch, setValue } = form
  // A ref, because counting a save need not redraw the form.
  const saves = useRef(0)
  const [isRefused, setRefused] = useState(false)
  const [saved, setSaved] = useState('Nothing saved yet')

  // Stands for a request that takes a second. Throwing is how it reports failure to the form,
  // whose onFailure opens the alert.
  const save = async ({ firstName }: Values) => {
    // The number is taken before the wait, so the outcome belongs to this save even if the counter
    // moves on meanwhile.
    const count = ++saves.current
    await new Promise((resolve) => setTimeout(resolve, 1000))
    // Odd numbers fail: save 1 is refused, save 2 writes "Save 2:" and the first name, save 3 is
    // refused again. A refusal leaves the last saved text in place.
    if (count % 2) throw new Error('Refused')
    setSaved(`Save ${count}: ${firstName}`)
  }

  return (
    <Form form={form} onSubmit={save} onFailure={() => setRefused(true)}>
      <View style={{ flex: 1 }}>
        <FormScrollView
          scrollY={scrollY}
          obscuredBottom={footerHeight}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ padding: 16, gap: 16, paddingBottom: footerHeight + 16 }}
        >
          <FormField control={control} name="firstName">
            {(field) => <InputField {...field} placeholder="First name" autoCapitalize="words" />}
          </FormField>
          <FormField control={control} name="lastName">
            {(field) => <InputField {...field} placeholder="Last name" autoCapitalize="words" />}
          </FormField>
          {(Object.keys(ADDRESS) as (keyof typeof ADDRESS)[]).map((name) => (
            <FormField key={name} control={control} name={name}>
              {(field) => <InputField {...field} placeholder={ADDRESS[name]} />}
            </FormField>
          ))}
          {watch('country') === 'US' && (
            <FormField control={control} name="region">
              {(field) => <InputField {...field} placeholder="Region" autoCapitalize="characters" />}
            </FormField>
          )}
          <FormChoice control={control} name="country">
            {(choice) => <CountryPicker {...choice} variant="residence" label="Country" title="Select country" searchPlaceholder="Search country" />}
          </FormChoice>
          <FormField control={control} name="born" errors={{ invalid: 'This date is not complete' }}>
            {(field) => <DateInput {...field} label="Date of birth" placeholder="dd.mm.yyyy" />}
          </FormField>
          <FormField control={control} name="phone">
            {(field) => <PhoneInput {...field} label="Phone" country={watch('phoneCountry')} onCountryChange={(iso) => setValue('phoneCountry', iso)} />}
          </FormField>
          <FormChoice control={control} name="topics">
            {(choice) => <OptionPicker {...choice} multiple options={TOPICS} label="Topics" placeholder="Choose" title="Topics" confirmLabel="Done" />}
          </FormChoice>
          <FormField control={control} name="email" errors={{ invalid: 'Enter a valid email address' }}>
            {(field) => <InputField {...field} placeholder="E-mail" keyboardType="email-address" autoCapitalize="none" />}
          </FormField>
        </FormScrollView>
        <View
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
          style={{ position: 'absolute', left: 0, right: 0, bottom: 0, padding: 16, gap: 8, backgroundColor: colors.overlay }}
        >
          <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
            {saved}
          </Text>
          <KeyboardReport />
          <Button fullWidth variant="secondary" onPress={dismissKeyboard}>
            Close the keyboard
          </Button>
          <SubmitButton>Save</SubmitButton>
        </View>
        <AlertModal open={isRefused} onOpenChange={setRefused} tone="warning" heading="Couldn’t save" primary={{ label: 'Okay', onPress: () => setRefused(false) }} />
      </View>
    </Form>
  )
}

/**
 * Has the keyboard hooks to itself, so a change in the keyboard's height redraws this line and not
 * the whole form.
 */
function KeyboardReport() {
  const height = useKeyboardHeight()
  const isVisible = useKeyboardVisible()
  return (
    <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
      {isVisible ? `Keyboard shown, ${height} high` : 'Keyboard hidden'}
    </Text>
  )
}
