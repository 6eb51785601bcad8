/*
 * Shows an error message with a button that reads the app's data anew and then asks for another
 * drawing. The button shows that it is loading until the reading ends.
 */
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { ToneIcon } from '../alert/ToneIcon'
import { Button } from '../Button'
import { Text } from '../Text'
import { typographyStyles } from '../tokens/text-styles'
import { readAnew } from './read-anew'

/** In the place of what could not be drawn. `children` are other ways to go on. */
export function Failure({ drawAgain, children }: { drawAgain: () => void; children?: ReactNode }) {
  const { t } = useTranslation()
  const [isReading, setReading] = useState(false)
  // `readAnew` swallows a failed read, so the steps after it run then too. Whatever still fails
  // shows up in the next drawing.
  const tryAgain = async () => {
    setReading(true)
    // What broke it still lies in the cache.
    await readAnew()
    // Comes before `drawAgain`, which may take this component off the screen.
    setReading(false)
    drawAgain()
  }
  return (
    <View style={{ width: '100%', alignItems: 'center', gap: 32 }}>
      <View role="alert" style={{ alignItems: 'center', gap: 16 }}>
        <ToneIcon tone="warning" />
        <Text {...typographyStyles.title2Emphasized} color="$textPrimary" textAlign="center">
          {t('profile.common.error')}
        </Text>
      </View>
      <View style={{ width: '100%', gap: 16 }}>
        <Button fullWidth loading={isReading} onPress={() => void tryAgain()}>
          {t('swap.tryAgain')}
        </Button>
        {children}
      </View>
    </View>
  )
}
