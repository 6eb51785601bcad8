import { useBottomDrawerMaxHeight } from '../drawer/drawer-height'
import { colors } from '../tokens/palette'
import { BottomModal, type BottomModalProps } from './BottomModal'

/** A short sheet that touches no edge of the screen. */
export const FloatingModal = (props: Omit<BottomModalProps, 'animationType' | 'overlayColor' | 'maxHeight'>) => (
  <BottomModal
    maxHeight={useBottomDrawerMaxHeight()}
    horizontalInset={12}
    bottomInset={12}
    borderBottomRadius={48}
    bottomPadding={32}
    animationType="fade"
    overlayColor={colors.overlay}
    {...props}
  />
)
