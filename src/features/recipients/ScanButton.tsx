/*
 * Draws a scan icon that can be pressed; `label` gives it the name that screen readers speak.
 */
import { Pressable } from 'react-native'
import { ScanIcon } from '@/icons'
import { touchArea } from '@/platform/touch-area'
import { colors } from '@/ui/tokens'

/**
 * Made once, as it depends on no prop.
 */
const AREA = touchArea(8)

/** At the end of a text field. */
export const ScanButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable {...AREA} role="button" aria-label={label} onPress={onPress}>
    <ScanIcon size={20} color={colors.text.tertiary} />
  </Pressable>
)
