/*
 * Shows the phone input in two states and, under each, what its text comes to as an E.164 number.
 * An entry keeps its own country and number, feeds both back to the input, and works out the line
 * below from them while drawing, so the two can't drift apart.
 */
import { useState } from 'react'
import { formatPhoneE164 } from '@/i18n/phone'
import { PhoneInput, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { Sample, Samples } from '../Samples'

export default function Phone() {
  return (
    <Samples>
      <Sample title="With a label">
        <Entry label="Phone number" />
      </Sample>
      <Sample title="With an error and a long calling code">
        <Entry from="BS" error="This number is in use already. Sign in with it, or choose another one." />
      </Sample>
    </Samples>
  )
}

function Entry({ from = 'GR', ...props }: { from?: string; label?: string; error?: string }) {
  // from only seeds the state: after a pick, country moves on, while the testID keeps naming the
  // country the entry began with.
  const [country, setCountry] = useState(from)
  const [number, setNumber] = useState('')
  return (
    <>
      <PhoneInput
        {...props}
        country={country}
        onCountryChange={setCountry}
        value={number}
        onChangeText={setNumber}
        countryPickerTitle="Country"
        countryPickerSubtitle="Where is your number from?"
        countryPickerSearchPlaceholder="Name or code"
      />
      <Text {...typographyStyles.caption1Regular} color="$textMuted" testID={`E.164 from ${from}`}>
        {formatPhoneE164(number, country) ?? 'not complete'}
      </Text>
    </>
  )
}
