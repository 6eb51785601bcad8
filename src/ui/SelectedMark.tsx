import { CheckIcon } from '@/icons'
import { Disc } from './Disc'
import { colors } from './tokens/palette'

export const SELECTED_MARK_SIZE = 24

/** Takes the same room whether or not it shows. */
export const SelectedMark = ({ selected }: { selected: boolean }) => (
  <Disc size={SELECTED_MARK_SIZE} color={selected ? colors.accent.green : 'transparent'}>
    {selected && <CheckIcon size={16} />}
  </Disc>
)
