import { memo, type ComponentType, type ReactNode } from 'react'
import { Path, Svg } from 'react-native-svg'
import { colors } from '@/ui/tokens'

export type IconProps = {
  /** Width and height of the square box. */
  size?: number
  color?: string
  /** Only the empty-state pictures. */
  opacity?: number
  /** Only `DiagonalArrowIcon`: degrees, clockwise. */
  rotation?: number
  /** Only `UlveraWordmarkIcon`, in place of `size`. */
  width?: number
}

export type IconComponent = ComponentType<IconProps>

type Coat = { d: string; stroke?: number }

type Form = {
  /** The view box: the side of a square at the origin, or a whole view box. */
  box?: number | string
  size?: number
  tint?: () => string
  /** Makes this an empty-state picture, which callers may fade. */
  opacity?: number
}

// Read at each drawing, so that an icon never holds a colour of its own.
export const primary = () => colors.text.primary
export const secondary = () => colors.text.secondary
export const tertiary = () => colors.text.tertiary
export const muted = () => colors.text.muted

export const line = (d: string, stroke = 2): Coat => ({ d, stroke })
export const solid = (d: string): Coat => ({ d })

// A browser squeezes drawings in a tight row, a phone does not.
const rigid = { flexShrink: 0 }

export const canvas = (width: number, height: number, viewBox: string, children: ReactNode) => (
  <Svg width={width} height={height} viewBox={viewBox} fill="none" style={rigid}>
    {children}
  </Svg>
)

/**
 * Many colours are translucent, and two coats of them are brighter where they cross.
 * So each drawing is one coat, and a second one only where it touches no other.
 */
export function icon({ box = 24, size: ownSize = 20, tint = primary, opacity: ownOpacity }: Form, ...coats: Coat[]): IconComponent {
  const viewBox = typeof box === 'number' ? `0 0 ${box} ${box}` : box
  return memo(function Icon({ size = ownSize, color = tint(), opacity = ownOpacity }: IconProps) {
    return canvas(
      size,
      size,
      viewBox,
      coats.map(({ d, stroke }) =>
        stroke ? (
          <Path key={d} d={d} stroke={color} strokeWidth={stroke} strokeLinecap="round" strokeLinejoin="round" />
        ) : (
          <Path key={d} d={d} fill={color} fillOpacity={ownOpacity === undefined ? undefined : opacity} />
        ),
      ),
    )
  })
}
