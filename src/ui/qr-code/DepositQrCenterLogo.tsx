/*
 * Draws a white rounded tile with an icon in its middle, all in proportion to `size`: at 78 the
 * corners are 17.16 and the icon 48.36.
 */
import { View } from 'react-native'
import { UlveraIcon } from '@/icons'
import { colors } from '../tokens/palette'
import { QR_LOGO_SIZE } from './qr-layout'

export function DepositQrCenterLogo({ size = QR_LOGO_SIZE }: { size?: number }) {
  return (
    <View style={{ width: size, height: size, borderRadius: 0.22 * size, backgroundColor: '#FFFFFF', alignItems: 'center', justifyContent: 'center' }}>
      <UlveraIcon size={0.62 * size} color={colors.surface.primary} />
    </View>
  )
}
