import { useMemo } from 'react'
import Svg, { Path } from 'react-native-svg'
import { View } from 'react-native'
import { colors } from '../tokens/palette'
import { QrEyes } from './QrEyes'
import { drawable, qrModulesOf, type QrEye } from './qr-modules'

export const DOTTED_QR_SIZE = 197

/** How much of its cell a dot fills. */
const FILLED = 0.85

/** One path for all dots: hundreds of circles would be slow to draw. */
function dotsOf(value: string): { d: string; eyes: QrEye[] } {
  const { count, cell, isDark, eyes } = qrModulesOf(value, 'M', DOTTED_QR_SIZE)
  const r = (FILLED * cell) / 2
  let d = ''
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      if (isDark(row, column)) d += `M${(column + 0.5) * cell - r} ${(row + 0.5) * cell}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`
    }
  }
  return { d, eyes }
}

/** Plain light dots without a logo, for texts as long as an address. */
export function DottedQrCode({ value }: { value: string }) {
  const drawing = useMemo(() => drawable(() => dotsOf(value)), [value])
  return (
    <View style={{ width: DOTTED_QR_SIZE, height: DOTTED_QR_SIZE }}>
      {drawing && (
        <Svg width={DOTTED_QR_SIZE} height={DOTTED_QR_SIZE}>
          <Path d={drawing.d} fill={colors.text.primary} />
          <QrEyes eyes={drawing.eyes} />
        </Svg>
      )}
    </View>
  )
}
