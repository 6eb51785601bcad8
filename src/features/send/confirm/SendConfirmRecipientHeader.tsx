/*
 * Shows the label, the avatar and the name of the recipient, and collapses them along one progress
 * value from 0 to 1. Label and name fade while the avatar slides down. The places of avatar and
 * name are reported to the parent, which hands back the distance as `avatarWay`.
 */
import { StyleSheet, View, type LayoutRectangle } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { RecipientIcon, type SendRecipient } from '@/features/recipients'
import { useTranslation } from '@/i18n'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { SEND_CONFIRM_HEADER_TOP_GAP, SEND_CONFIRM_RECIPIENT_AVATAR_SIZE } from './measures'
import { recipientName } from '../recipient-name'
import { SendConfirmHandleGlow } from './SendConfirmHandleGlow'
import type { SendConfirmMotion } from './use-send-confirm-handle'

type SendConfirmRecipientHeaderProps = Pick<SendConfirmMotion, 'collapseProgress' | 'avatarGlowStyle'> & {
  recipient: SendRecipient
  /**
   * Only mounts the light behind the avatar; how strong it is at a given moment is up to
   * `avatarGlowStyle`.
   */
  glows: boolean
  /** How far the avatar slides down, into the place of the name. */
  avatarWay: number
  /**
   * Measured on a plain view around the sliding one. A transform does not change layout, so the
   * reported place stays that of the avatar at rest, even in the middle of a drag.
   */
  onAvatarLayout: (place: LayoutRectangle) => void
  /**
   * The faded name still takes up its room, so its place holds while it cannot be seen. A name of
   * two lines reports a taller rectangle.
   */
  onNameLayout: (place: LayoutRectangle) => void
}

/** To whom. While the handle rises, only the avatar stays. */
export function SendConfirmRecipientHeader({
  recipient,
  glows,
  avatarWay,
  collapseProgress,
  avatarGlowStyle,
  onAvatarLayout,
  onNameLayout,
}: SendConfirmRecipientHeaderProps) {
  const { t } = useTranslation()
  // Label and name share this style: at a progress of 0.25 both have an opacity of 0.75.
  const fading = useAnimatedStyle(() => ({ opacity: 1 - collapseProgress.value }))
  // With a way of 80 and a progress of 0.5 the avatar stands 40 lower. `avatarWay` is a plain
  // number and not a shared value, so it is listed as a dependency. The parent passes 0 until it
  // has measured, and the avatar then stays put.
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateY: avatarWay * collapseProgress.value }] }), [avatarWay])
  return (
    <View style={{ alignItems: 'center', gap: 12, paddingTop: SEND_CONFIRM_HEADER_TOP_GAP, paddingHorizontal: 16 }}>
      <Animated.View style={fading}>
        <Text {...typographyStyles.subheadlineMedium} color="$textSecondary">
          {t('send.confirm.to')}
        </Text>
      </Animated.View>
      <View onLayout={({ nativeEvent }) => onAvatarLayout(nativeEvent.layout)} style={{ zIndex: 1 }}>
        <Animated.View style={sliding}>
          {glows && (
            <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center' }, avatarGlowStyle]}>
              <SendConfirmHandleGlow size={SEND_CONFIRM_RECIPIENT_AVATAR_SIZE} intensity={0.6} />
            </Animated.View>
          )}
          <RecipientIcon recipient={recipient} size={SEND_CONFIRM_RECIPIENT_AVATAR_SIZE} showKindBadge={recipient.kind === 'card'} />
        </Animated.View>
      </View>
      <View onLayout={({ nativeEvent }) => onNameLayout(nativeEvent.layout)}>
        <Animated.View style={fading}>
          <Text {...typographyStyles.title3Emphasized} color="$textPrimary" textAlign="center" numberOfLines={2}>
            {recipientName(recipient)}
          </Text>
        </Animated.View>
      </View>
    </View>
  )
}
