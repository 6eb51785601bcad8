/*
 * Runs the phone helpers on typed text and prints their results, so that they can be tried by
 * hand. The first sample reads a national number against the chosen country, the second a stored
 * number that carries its calling code itself. Only the inputs are state; the results are worked
 * out anew while drawing.
 */
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { useTranslation } from '@/i18n'
import {
  e164ToDynamicProfilePhoneFields,
  formatNationalNoTrunk,
  formatPhoneAsYouType,
  formatPhoneE164,
  getCallingCode,
  getCountryName,
  getCountryOptions,
  getDefaultCountry,
  getPhonePlaceholder,
  parsePhoneNumber,
  toDynamicProfilePhoneFields,
  validatePhoneNumber,
} from '@/i18n/phone'
import { Button } from '@/ui'
import { Results, TriedField } from '../Results'
import { Sample, Samples } from '../Samples'

export default function PhoneNumbers() {
  const { i18n } = useTranslation()
  // The function itself is passed, not its result, so React calls it for the first render only.
  const [country, setCountry] = useState(getDefaultCountry)
  // Holds the text as formatted, not as typed: formatPhoneAsYouType gets the new text together
  // with the one before it. Choosing another country leaves this text alone until the next edit,
  // though the results follow at once.
  const [number, setNumber] = useState('')
  // Read without a country, since +30 is part of it. If no fields come back, ['none'] takes their
  // place, and Object.values and join turn that into the word none.
  const [stored, setStored] = useState('+30 691 234 5678')
  return (
    <Samples>
      <Sample title={`${getCountryName(country, i18n.language)} ${getCallingCode(country)}`}>
        <ScrollView horizontal contentContainerStyle={{ gap: 8 }}>
          {getCountryOptions(i18n.language).map(({ iso, name }) => (
            <Button key={iso} size="xs" variant={iso === country ? 'primary' : 'secondary'} onPress={() => setCountry(iso)}>
              {name}
            </Button>
          ))}
        </ScrollView>
        <TriedField
          label="number"
          placeholder={getPhonePlaceholder(country)}
          value={number}
          onChangeText={(text) => setNumber(formatPhoneAsYouType(text, country, number))}
          inputMode="tel"
        />
        <Results
          of={{
            formatNationalNoTrunk: formatNationalNoTrunk(number, country),
            validatePhoneNumber: String(validatePhoneNumber(number, country)),
            formatPhoneE164: String(formatPhoneE164(number, country)),
            toDynamicProfilePhoneFields: Object.values(toDynamicProfilePhoneFields(country, number)).join(' '),
          }}
        />
      </Sample>
      <Sample title="A stored number">
        <TriedField label="stored number" value={stored} onChangeText={setStored} />
        <Results
          of={{
            formatPhoneE164: String(formatPhoneE164(stored)),
            parsePhoneNumber: parsePhoneNumber(stored)?.formatInternational() ?? 'none',
            e164ToDynamicProfilePhoneFields: Object.values(e164ToDynamicProfilePhoneFields(stored) ?? ['none']).join(' '),
          }}
        />
      </Sample>
    </Samples>
  )
}
