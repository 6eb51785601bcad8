/*
 * Pins the Visa signature to the lower right corner of its parent, faint when dimmed.
 */
import { View } from 'react-native'
import { VisaSignatureIcon } from '@/icons'

export const VisaMark = ({ dimmed = false }: { dimmed?: boolean }) => (
  <View style={{ position: 'absolute', bottom: 20, right: 20, opacity: dimmed ? 0.3 : 1 }}>
    <VisaSignatureIcon size={61} />
  </View>
)
