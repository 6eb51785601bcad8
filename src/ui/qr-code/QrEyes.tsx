import { Fragment } from 'react'
import { Circle } from 'react-native-svg'
import { colors } from '../tokens/palette'
import type { QrEye } from './qr-modules'

/** The three round corners by which a reader finds the code. */
export const QrEyes = ({ eyes }: { eyes: readonly QrEye[] }) =>
  eyes.map(({ cx, cy, cell }) => (
    <Fragment key={`${cx} ${cy}`}>
      <Circle cx={cx} cy={cy} r={3 * cell} stroke={colors.text.primary} strokeWidth={cell} fill="none" />
      <Circle cx={cx} cy={cy} r={1.5 * cell} fill={colors.text.primary} />
    </Fragment>
  ))
