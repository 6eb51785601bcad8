import { View } from 'react-native'
import { AppHeaderCloseButton } from '../header-buttons'
import { SheetDragHandle } from '../sheet/SheetDragHandle'
import { colors } from '../tokens/palette'
import { Failure } from './Failure'

/** The sheet around it can be dragged and closed as always. */
export const SheetFailure = ({ drawAgain, onClose }: { drawAgain: () => void; onClose: () => void }) => (
  <SheetDragHandle>
    <View style={{ width: '100%', padding: 16, gap: 16 }}>
      <AppHeaderCloseButton tone="pressed" tintColor={colors.text.tertiary} onPress={onClose} />
      <Failure drawAgain={drawAgain} />
    </View>
  </SheetDragHandle>
)
