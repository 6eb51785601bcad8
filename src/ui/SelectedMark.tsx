import { View } from 'react-native'
import { CheckIcon } from '@/icons'
import { colors } from './tokens/palette'

export const SELECTED_MARK_SIZE = 24

/** Takes the same room whether or not it shows. */
export const SelectedMark = ({ selected }: { selected: boolean }) => (
  <View
    style={{
      width: SELECTED_MARK_SIZE,
      height: SELECTED_MARK_SIZE,
      borderRadius: SELECTED_MARK_SIZE / 2,
      flexShrink: 0,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: selected ? colors.accent.green : 'transparent',
    }}
  >
    {selected && <CheckIcon size={16} />}
  </View>
)
