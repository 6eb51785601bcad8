import { Pressable } from 'react-native'
import { CopyIcon } from '@/icons'
import { touchArea } from '@/platform/touch-area'
import { Disc } from './Disc'
import { colors } from './tokens/palette'

type CopyButtonProps = { accessibilityLabel: string; disabled?: boolean; onPress: () => void }

export const COPY_BUTTON_SIZE = 32

const SLOP = 6
const TOUCH = touchArea(SLOP)

/** Beside the text that it copies. */
export const CopyButton = ({ accessibilityLabel, disabled = false, onPress }: CopyButtonProps) => (
  <Pressable
    {...TOUCH}
    role="button"
    aria-label={accessibilityLabel}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [TOUCH.style, { borderRadius: COPY_BUTTON_SIZE / 2 + SLOP, opacity: disabled ? 0.4 : pressed ? 0.5 : 1 }]}
  >
    <Disc size={COPY_BUTTON_SIZE} color={colors.surface.transparent}>
      <CopyIcon size={16} color={colors.text.tertiary} />
    </Disc>
  </Pressable>
)
