/*
 * Tries the numeric keypad against live state, then shows the passcode dots in fixed states.
 * Presses build up a string whose length fills the dots, and the biometric key steps through its
 * variants with each press.
 */
import { useState } from 'react'
import { Text } from '@/ui'
import { NumericKeypad, PasscodeDots } from '@/ui/keypad'
import { typographyStyles } from '@/ui/tokens'
import { Sample, Samples } from '../Samples'

export default function Keypad() {
  // Updated from the previous value, so two presses before a render both count. Nothing limits the
  // length, and deleting from an empty string leaves it empty.
  const [digits, setDigits] = useState('')
  // Goes from finger to face to none. At none the handler is undefined, so the key can't bring the
  // cycle back; the page has to be mounted again to start over at finger.
  const [biometric, setBiometric] = useState<'none' | 'finger' | 'face'>('finger')
  return (
    <Samples>
      <Sample title="Every digit arrives; the bottom-left key changes with each press">
        <Text {...typographyStyles.bodyRegular} color="$textPrimary" testID="digits">
          {digits || 'No digits'}
        </Text>
        <PasscodeDots filledCount={digits.length} />
        <NumericKeypad
          onDigitPress={(digit) => setDigits((before) => before + digit)}
          onBackspacePress={() => setDigits((before) => before.slice(0, -1))}
          onBiometricPress={biometric === 'none' ? undefined : () => setBiometric(biometric === 'finger' ? 'face' : 'none')}
          biometricIsFace={biometric === 'face'}
        />
      </Sample>
      <Sample title="Dots: none, some, too many, a card's four, wrong">
        <PasscodeDots filledCount={0} />
        <PasscodeDots filledCount={3} />
        <PasscodeDots filledCount={9} />
        <PasscodeDots length={4} filledCount={2} />
        <PasscodeDots filledCount={4} error />
      </Sample>
    </Samples>
  )
}
