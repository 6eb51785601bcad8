/*
 * Wraps a disc with any content in a pressable that reaches beyond it and dims while pressed or
 * disabled.
 */
import type { ReactNode } from 'react'
import { Pressable } from 'react-native'
import { touchArea } from '@/platform/touch-area'
import { Disc } from './Disc'
import { colors } from './tokens/palette'

type RowButtonProps = { accessibilityLabel: string; disabled?: boolean; onPress: () => void; children: ReactNode }

export const ROW_BUTTON_SIZE = 32

/**
 * Added to the disc's radius below, 32 / 2 + 6 = 22, so that the pressable is round as well.
 */
const SLOP = 6
/**
 * Its style is listed again in the button, because a later style prop replaces the one that was
 * spread.
 */
const TOUCH = touchArea(SLOP)

/** A small round button at the end of a row. */
export const RowButton = ({ accessibilityLabel, disabled = false, onPress, children }: RowButtonProps) => (
  <Pressable
    {...TOUCH}
    role="button"
    aria-label={accessibilityLabel}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [TOUCH.style, { borderRadius: ROW_BUTTON_SIZE / 2 + SLOP, opacity: disabled ? 0.4 : pressed ? 0.5 : 1 }]}
  >
    <Disc size={ROW_BUTTON_SIZE} color={colors.surface.transparent}>
      {children}
    </Disc>
  </Pressable>
)
