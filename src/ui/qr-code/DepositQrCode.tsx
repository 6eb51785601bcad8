/*
 * Turns a text into a square QR code of rounded bars and round eyes, with a logo tile over its
 * middle. The layout is worked out first and drawn as one SVG; the tile is a separate view laid on
 * top, placed by the same constants that keep bars out from under it.
 */
import { useMemo } from 'react'
import { View } from 'react-native'
import Svg, { Rect } from 'react-native-svg'
import { Overlay } from '../Overlay'
import { colors } from '../tokens/palette'
import { DepositQrCenterLogo } from './DepositQrCenterLogo'
import { QrEyes } from './QrEyes'
import { drawable } from './qr-modules'
import { buildQrLayout, QR_LOGO_OFFSET, QR_LOGO_SIZE, QR_SIZE, type QrLayout } from './qr-layout'

/** Light modules on whatever dark ground lies behind. A value that no code can hold leaves the square empty. */
export function DepositQrCode({ value }: { value: string }) {
  // Remembered by value, so drawing again with the same text neither encodes it again nor repeats
  // the warning for one that failed.
  const layout = useMemo(() => drawable(() => buildQrLayout(value)), [value])
  return (
    <View style={{ width: QR_SIZE, height: QR_SIZE }}>
      {layout && (
        <>
          <QrModules {...layout} />
          <Overlay style={{ left: QR_LOGO_OFFSET, top: QR_LOGO_OFFSET, width: QR_LOGO_SIZE, height: QR_LOGO_SIZE }}>
            <DepositQrCenterLogo />
          </Overlay>
        </>
      )}
    </View>
  )
}

function QrModules({ pills, eyes }: QrLayout) {
  const color = colors.text.primary
  return (
    <Svg width={QR_SIZE} height={QR_SIZE}>
      {pills.map(({ x, y, w, h, r }) => (
        <Rect key={`${x} ${y}`} x={x} y={y} width={w} height={h} rx={r} ry={r} fill={color} />
      ))}
      <QrEyes eyes={eyes} />
    </Svg>
  )
}
