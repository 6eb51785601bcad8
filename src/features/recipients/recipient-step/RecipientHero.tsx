/*
 * Draws the large title of the recipient step beside the scan button, with an add button between
 * them when `onAddPress` is given. The title takes the width that the buttons leave, and its text
 * shrinks to stay on one line.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Text } from '@/ui'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { RecipientAddButton, RecipientScanButton } from './header-buttons'

export function RecipientHero({ onScanPress, onAddPress }: { onScanPress: () => void; onAddPress?: () => void }) {
  const { t } = useTranslation()
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 16, paddingHorizontal: spacingTokens.screenPadding }}>
      <View style={{ flex: 1, minWidth: 0 }}>
        <Text {...typographyStyles.lTitleEmphasized} color="$textPrimary" role="heading" numberOfLines={1} adjustsFontSizeToFit>
          {t('send.recipient.title')}
        </Text>
      </View>
      {onAddPress && <RecipientAddButton onPress={onAddPress} />}
      <RecipientScanButton onPress={onScanPress} />
    </View>
  )
}
