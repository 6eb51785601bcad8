/*
 * Draws a round button with a copy icon that dims while pressed and more so while disabled; what
 * is copied is up to the caller.
 */
import { Pressable } from 'react-native'
import { CopyIcon } from '@/icons'
import { touchArea } from '@/platform/touch-area'
import { Disc } from '@/ui/Disc'
import { colors } from '@/ui/tokens'

type CopyButtonProps = { accessibilityLabel: string; disabled?: boolean; onPress: () => void }

/**
 * Room around the disc on each side: 32 + 2 × 6 = 44, so a radius of 16 + 6 = 22 keeps the whole
 * area round.
 */
const SLOP = 6
const TOUCH = touchArea(SLOP)

export const CopyButton = ({ accessibilityLabel, disabled = false, onPress }: CopyButtonProps) => (
  <Pressable
    {...TOUCH}
    role="button"
    aria-label={accessibilityLabel}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [TOUCH.style, { borderRadius: 16 + SLOP, opacity: disabled ? 0.4 : pressed ? 0.5 : 1 }]}
  >
    <Disc size={32} color={colors.surface.transparent}>
      <CopyIcon size={16} color={colors.text.tertiary} />
    </Disc>
  </Pressable>
)
