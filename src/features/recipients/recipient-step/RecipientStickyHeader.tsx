/*
 * Draws the bar above the recipient page: a back button, a centred title, and the add and scan
 * buttons. The scroll position drives one animated style that title and right-hand buttons share,
 * so they change together, while the back button stays outside it.
 */
import { View } from 'react-native'
import Animated, { type SharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { Text } from '@/ui'
import { APP_HEADER_CIRCLE_BUTTON_SIZE as BUTTON, AppHeaderBackButton } from '@/ui/header-buttons'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { useRecipientCompactHeaderStyle } from './collapse'
import { RecipientAddButton, RecipientScanButton } from './header-buttons'

const GAP = 8

/**
 * Leaving out onAddPress removes the add button and narrows the right-hand group to one button.
 */
type RecipientStickyHeaderProps = { scrollY: SharedValue<number>; onBack: () => void; onScanPress: () => void; onAddPress?: () => void }

/** Takes over title and buttons of the hero once that has scrolled away. The page takes the touches beside its buttons. */
export function RecipientStickyHeader({ scrollY, onBack, onScanPress, onAddPress }: RecipientStickyHeaderProps) {
  const { t } = useTranslation()
  // The inset is added to the 12 points of padding, so an inset of 47 puts the content 59 from the
  // top.
  const { top } = useSafeAreaInsets()
  // Built on a shared value, the style follows the scroll without rendering the component again.
  const compact = useRecipientCompactHeaderStyle(scrollY)
  return (
    <View
      pointerEvents="box-none"
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: GAP,
        minHeight: BUTTON,
        paddingTop: top + 12,
        paddingHorizontal: spacingTokens.screenPadding,
        paddingBottom: 4,
      }}
    >
      <AppHeaderBackButton onPress={onBack} />
      <Animated.View aria-hidden style={[{ flex: 1 }, compact]}>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" textAlign="center" numberOfLines={1}>
          {t('send.recipient.title')}
        </Text>
      </Animated.View>
      <Animated.View style={[{ flexDirection: 'row', gap: GAP, width: onAddPress ? 2 * BUTTON + GAP : BUTTON }, compact]}>
        {onAddPress && <RecipientAddButton onPress={onAddPress} />}
        <RecipientScanButton onPress={onScanPress} />
      </Animated.View>
    </View>
  )
}
