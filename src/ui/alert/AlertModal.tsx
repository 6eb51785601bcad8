import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FadedEdge } from '@/platform/FadedEdge'
import { Button } from '../Button'
import type { ButtonVariant } from '../button-look'
import { AppHeaderCloseButton } from '../header-buttons'
import { useLowWindow } from '../hooks'
import type { BottomModalProps } from '../sheet/BottomModal'
import { FloatingModal } from '../sheet/FloatingModal'
import { Text } from '../Text'
import { LOOK_FIRST_MS, TouchShield } from '../TouchShield'
import { colors } from '../tokens/palette'
import { typographyStyles } from '../tokens/text-styles'
import { AlertBody, type AlertBodyProps } from './AlertBody'
import { ToneIcon, type AlertTone } from './ToneIcon'

export type AlertModalAction = {
  label: string
  onPress: () => void
  variant?: ButtonVariant
  icon?: ReactNode
  /** The other action is disabled meanwhile. */
  loading?: boolean
  /** Of the second action only. */
  disabled?: boolean
}

export type AlertModalProps = Pick<BottomModalProps, 'open' | 'onOpenChange' | 'dismissible' | 'overlapHomeIndicator'> &
  AlertBodyProps & {
    tone?: AlertTone
    /** Takes the place of the tone's badge. */
    icon?: ReactNode
    heading?: string
    primary: AlertModalAction
    secondary?: AlertModalAction
    /** With it a close button stands at the top right. */
    onClose?: () => void
    /** Nobody has asked for it, and the finger may be typing where its buttons come. */
    comesByItself?: boolean
    topPadding?: number
    iconGap?: number
  }

/** Where a long message fades out above the buttons. */
const EDGE = 12

const HARD_TONES: (AlertTone | undefined)[] = ['destructive', 'warning', 'error']

export function AlertModal({
  open,
  onOpenChange,
  dismissible,
  overlapHomeIndicator,
  tone,
  icon,
  heading,
  primary,
  secondary,
  onClose,
  comesByItself = false,
  topPadding = 40,
  iconGap = 16,
  ...body
}: AlertModalProps) {
  // There the message needs the room.
  const isLow = useLowWindow()
  return (
    <FloatingModal
      name={heading}
      {...{ open, onOpenChange, dismissible, overlapHomeIndicator }}
      // An alert without a tone looks destructive but feels soft.
      haptic={HARD_TONES.includes(tone) ? 'hard' : 'soft'}
    >
      <View style={[styles.content, { paddingTop: topPadding }, isLow && { paddingTop: Math.min(topPadding, 24), gap: 16 }]}>
        {onClose && (
          <View style={[styles.close, isLow && styles.besideBadge]}>
            <AppHeaderCloseButton tintColor={colors.text.tertiary} onPress={onClose} />
          </View>
        )}
        <FadedEdge edge="bottom" height={EDGE} style={styles.message}>
          <ScrollView style={styles.scroll} contentContainerStyle={{ alignItems: 'center', gap: iconGap, paddingBottom: EDGE }} alwaysBounceVertical={false}>
            {icon ?? <ToneIcon tone={tone ?? 'destructive'} />}
            <View style={styles.texts}>
              {heading ? (
                <Text {...(isLow ? typographyStyles.title2Emphasized : typographyStyles.title1Emphasized)} color="$textPrimary" textAlign="center">
                  {heading}
                </Text>
              ) : null}
              <AlertBody {...body} />
            </View>
          </ScrollView>
        </FadedEdge>
        <View style={styles.buttons}>
          <Button fullWidth variant={primary.variant} icon={primary.icon} loading={primary.loading} disabled={secondary?.loading} onPress={primary.onPress}>
            {primary.label}
          </Button>
          {secondary && (
            <Button
              fullWidth
              variant={secondary.variant ?? 'secondary'}
              icon={secondary.icon}
              loading={secondary.loading}
              disabled={primary.loading || secondary.disabled}
              onPress={secondary.onPress}
            >
              {secondary.label}
            </Button>
          )}
          {comesByItself && <TouchShield since={heading ?? ''} ms={LOOK_FIRST_MS} />}
        </View>
      </View>
    </FloatingModal>
  )
}

const styles = StyleSheet.create({
  content: { width: '100%', flexShrink: 1, paddingHorizontal: 16, gap: 32, alignItems: 'center' },
  close: { width: '100%', flexDirection: 'row', justifyContent: 'flex-end' },
  // Where a row of its own would cost the message a line.
  besideBadge: { position: 'absolute', top: 24, right: 24, width: 'auto', zIndex: 1 },
  // A long message scrolls, so that the buttons stay in sight.
  message: { width: '100%', flexShrink: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  texts: { width: '100%', alignItems: 'center', gap: 4 },
  buttons: { width: '100%', gap: 16, marginTop: -EDGE },
})
