/*
 * Covers the page with a spinner and two lines of text while open is true. It has no state of its
 * own: the parent shows and removes it through that one prop.
 */
import { ActivityIndicator, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { BottomModal, SheetIconBadge, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

/**
 * Given as onOpenChange, it ignores a request to close. The sheet must not vanish while the load
 * is still running, so it goes when the parent sets open to false.
 */
const stays = () => {}

/** Stands until the statement is there, or cannot be had. */
export function PreparingSheet({ open }: { open: boolean }) {
  const { t } = useTranslation()
  // The modal gets 12 less this inset, which may be negative: an inset of 34 gives -22, and none
  // gives 12.
  const { bottom } = useSafeAreaInsets()
  return (
    <BottomModal
      name={t('cards.statement.preparingTitle')}
      open={open}
      onOpenChange={stays}
      dismissible={false}
      horizontalInset={12}
      bottomInset={12 - bottom}
      borderBottomRadius={48}
      bottomPadding={32}
      animationType="fade"
      overlayColor={colors.overlay}
    >
      <View style={{ alignItems: 'center', gap: 16, paddingTop: 40, paddingHorizontal: 16 }}>
        <SheetIconBadge backgroundColor={colors.accent.blue}>
          <ActivityIndicator color={colors.text.primary} />
        </SheetIconBadge>
        <View style={{ alignItems: 'center', gap: 4, maxWidth: 323 }}>
          <Text {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center">
            {t('cards.statement.preparingTitle')}
          </Text>
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
            {t('cards.statement.preparingSubtitle')}
          </Text>
        </View>
      </View>
    </BottomModal>
  )
}
