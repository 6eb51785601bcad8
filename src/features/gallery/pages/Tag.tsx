/*
 * Shows the tag field in its four availability states with a fixed text, and once live against the
 * backend. In the live sample, two fields share one text, so a change from outside the tag field
 * can be tried as well.
 */
import { useState } from 'react'
import { useMe, useUlveraTagAvailability } from '@/api'
import { InputField, UlveraTagInput } from '@/ui'
import { sanitizeUlveraTagInput, type TagAvailability } from '@/ui/tag'
import { Sample, Samples } from '../Samples'

const MESSAGES = { availableMessage: 'This tag is free', unavailableMessage: 'Somebody else has this tag already' }

export default function Tag() {
  return (
    <Samples>
      <Asked />
      {(['idle', 'checking', 'available', 'unavailable'] as TagAvailability[]).map((availability) => (
        <Sample key={availability} title={availability}>
          <UlveraTagInput value="ada" onChangeText={() => {}} availability={availability} {...MESSAGES} />
        </Sample>
      ))}
    </Samples>
  )
}

/** Asks the backend as the signed-in person. */
function Asked() {
  // Both fields write here, the plain one through sanitizeUlveraTagInput first. The person's own
  // tag goes along to the availability check, and is undefined until it is known.
  const [tag, setTag] = useState('')
  const { data: me } = useMe()
  const availability = useUlveraTagAvailability(tag, me?.username)
  return (
    <Sample title={`Asks the backend; your own tag is ${me?.username ?? 'not known'}`}>
      <UlveraTagInput label="Your tag" value={tag} onChangeText={setTag} availability={availability} {...MESSAGES} />
      <InputField label="Set from outside" value={tag} onChangeText={(text) => setTag(sanitizeUlveraTagInput(text))} />
    </Sample>
  )
}
