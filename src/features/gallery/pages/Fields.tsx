/*
 * Shows the text field in its states, followed by a date field, a field that acts as a button, and
 * two fields in a sheet above the keyboard. The inputs are controlled, so small wrappers hold the
 * text and hand it back on each change. The sheet adds what single fields cannot show: moving the
 * focus from one field to the next and closing on the last.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { CameraIcon, EmailIcon } from '@/icons'
import { BottomModal, Button, DateInput, InputField, TapArea, Text } from '@/ui'
import type { FieldHandle, InputFieldProps } from '@/ui/InputField'
import { typographyStyles } from '@/ui/tokens'
import { Sample, Samples } from '../Samples'

const LONG_ERROR = 'Αυτός ο αριθμός λογαριασμού δεν είναι έγκυρος. Ελέγξτε τον και γράψτε τον ξανά, χωρίς τα κενά.'

/**
 * Each key is a sample's title and React key, and its props go to Typed. A value given here is
 * only the starting text, so these samples can be edited too.
 */
const STATES: Record<string, Partial<InputFieldProps>> = {
  Plain: { label: 'First name', placeholder: 'Ada' },
  'Without label, with a subtext': { placeholder: 'Street and number', subtext: 'As on your identity card' },
  Error: { label: 'IBAN', subtext: 'Hidden by the error', error: LONG_ERROR, value: 'GR16 0110' },
  'An empty error hides the subtext too': { label: 'City', subtext: 'Never seen', error: '' },
  'Icon and trailing element': { label: 'E-mail', icon: <EmailIcon size={20} />, trailing: <ScanButton />, keyboardType: 'email-address', autoCapitalize: 'none' },
  Card: { label: 'Card number', variant: 'card', placeholder: '0000 0000 0000 0000', keyboardType: 'number-pad' },
  Hidden: { label: 'Security code', secureTextEntry: true, maxLength: 4 },
  Pressed: { label: 'Forced to look pressed', state: 'pressed', value: 'Pressed' },
}

export default function Fields() {
  return (
    <Samples>
      {Object.entries(STATES).map(([title, props]) => (
        <Sample key={title} title={title}>
          <Typed {...props} />
        </Sample>
      ))}
      <Dated />
      <ReadOnly />
      <InSheet />
    </Samples>
  )
}

/**
 * Keeps the text for a field. The value and onChangeText come after the spread, so a handler
 * passed in by a caller is not called. The ref from InSheet arrives among the props and travels on
 * to InputField, which relies on React passing ref to function components as a prop.
 */
function Typed({ value: initial = '', ...props }: Partial<InputFieldProps>) {
  const [text, setText] = useState(initial)
  return <InputField {...props} value={text} onChangeText={setText} />
}

function Dated() {
  // The field reports an error for exactly 99.99.9999 and for no other text, which makes the error
  // easy to call up and to clear.
  const [date, setDate] = useState('')
  return (
    <Sample title="Date">
      <DateInput label="Date of birth" placeholder="dd.mm.yyyy" value={date} onChangeText={setDate} error={date === '99.99.9999' ? 'No such day' : undefined} />
    </Sample>
  )
}

function ScanButton() {
  // The count is part of the accessibility label, so a screen reader can tell that a press inside
  // the field reached this button.
  const [scans, setScans] = useState(0)
  return (
    <TapArea accessibilityLabel={`Scan, ${scans} times`} onPress={() => setScans(scans + 1)}>
      <CameraIcon size={20} />
    </TapArea>
  )
}

function ReadOnly() {
  // The field cannot be edited, so a press counts here instead of starting to type, and the title
  // shows the count.
  const [presses, setPresses] = useState(0)
  return (
    <Sample title={`A button that looks like a field, pressed ${presses} times`}>
      <InputField label="Phone" value="+30 690 123 4567" editable={false} showArrow onPress={() => setPresses(presses + 1)} />
    </Sample>
  )
}

/**
 * The name is turned to capitals before it is stored, so the field gets back a different text from
 * the one typed: "ada" returns as "ADA". Its submit behaviour sends the event without giving up
 * focus, so the keyboard can stay up while the focus moves to the family name. Submitting that one
 * closes the sheet.
 */
function InSheet() {
  const [open, setOpen] = useState(false)
  const [name, setName] = useState('')
  // Empty until the family name field is mounted, which is why the focus call below is optional.
  const next = useRef<FieldHandle>(null)
  return (
    <Sample title="In a sheet that rises above the keyboard">
      <Button size="small" onPress={() => setOpen(true)}>
        Open
      </Button>
      <BottomModal open={open} onOpenChange={setOpen} avoidKeyboard>
        <View style={{ padding: 16, gap: 16 }}>
          <Text {...typographyStyles.title3Emphasized} color="$textPrimary">
            Who is it?
          </Text>
          <InputField
            autoFocus
            label="Name"
            value={name}
            onChangeText={(text) => setName(text.toUpperCase())}
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => next.current?.focus()}
          />
          <Typed ref={next} label="Family name" returnKeyType="done" onSubmitEditing={() => setOpen(false)} />
          <Button fullWidth onPress={() => setOpen(false)}>
            Done
          </Button>
        </View>
      </BottomModal>
    </Sample>
  )
}
