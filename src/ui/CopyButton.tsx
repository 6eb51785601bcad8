/*
 * Puts a copy icon into a row button and hands its props on; the copying itself is left to
 * `onPress`.
 */
import { CopyIcon } from '@/icons'
import { RowButton, ROW_BUTTON_SIZE } from './RowButton'
import { colors } from './tokens/palette'

type CopyButtonProps = { accessibilityLabel: string; disabled?: boolean; onPress: () => void }

export const COPY_BUTTON_SIZE = ROW_BUTTON_SIZE

/** Beside the text that it copies. */
export const CopyButton = (button: CopyButtonProps) => (
  <RowButton {...button}>
    <CopyIcon size={16} color={colors.text.tertiary} />
  </RowButton>
)
