/*
 * Draws a passcode's progress as a row of dots and puts the same progress into a sentence.
 * SpokenChange gets that sentence as its text, and a transparent copy of it lies over the row.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Overlay } from '../Overlay'
import { SpokenChange } from '../SpokenChange'
import { Text } from '../Text'
import { colors } from '../tokens/palette'

/**
 * The dots count from 0, so a `filledCount` of 2 fills those at 0 and 1.
 */
export function PasscodeDots({ length = 6, filledCount, error = false }: { length?: number; filledCount: number; error?: boolean }) {
  const { t } = useTranslation()
  const filled = { backgroundColor: error ? colors.accent.red : colors.text.primary }
  const empty = { backgroundColor: colors.surface.transparent, ...(error && { borderWidth: 1, borderColor: colors.accent.red }) }
  // With nothing typed the sentence is empty, since 0 is falsy; otherwise 2 of 6 passes typed 2
  // and length 6.
  const spoken = filledCount ? t('a11y.digitsTyped', { typed: filledCount, length }) : ''
  return (
    <SpokenChange text={spoken}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 }}>
        {Array.from({ length }, (_, at) => (
          <View key={at} style={[{ width: 20, height: 20, borderRadius: 10 }, at < filledCount ? filled : empty]} />
        ))}
      </View>
      {/* The dots say it to the eye. */}
      <Overlay>
        <Text color="transparent" textAlign="center">
          {spoken}
        </Text>
      </Overlay>
    </SpokenChange>
  )
}
