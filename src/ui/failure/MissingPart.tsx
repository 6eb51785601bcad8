import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { TapArea } from '../TapArea'
import { Text } from '../Text'
import { typographyStyles } from '../tokens/text-styles'

/** Makes a single line as high as a finger needs, without taking room from what stands around. */
const REACH = 13

/**
 * Says which part of a page could not be read, while the rest shows. All of the line tries again.
 * Whoever draws it keeps its room, so that nothing moves when it comes or goes.
 */
export function MissingPart({ text, onTryAgain }: { text: string; onTryAgain?: () => void }) {
  const { t } = useTranslation()
  const line = (
    <Text {...typographyStyles.footnoteRegular} lineHeight={18} color="$textSecondary" textAlign="center">
      {text}
      {onTryAgain && (
        <Text {...typographyStyles.footnoteEmphasized} lineHeight={18} color="$textPrimary">
          {/* Its words stay together. */}
          {` ${t('swap.tryAgain').replaceAll(' ', '\u00a0')}`}
        </Text>
      )}
    </Text>
  )
  return (
    <View aria-live="polite">
      {onTryAgain ? (
        <TapArea onPress={onTryAgain} style={styles.reach}>
          {line}
        </TapArea>
      ) : (
        line
      )}
    </View>
  )
}

const styles = StyleSheet.create({ reach: { paddingVertical: REACH, marginVertical: -REACH } })
