/*
 * Draws an arrow pointing up and right, turned about the centre of its 12-unit box: a `rotation`
 * of 90 points it down and right.
 */
import { memo } from 'react'
import { Path } from 'react-native-svg'
import { canvas, type IconProps, primary } from './icon'

export const DiagonalArrowIcon = memo(function DiagonalArrowIcon({ size = 24, color = primary(), rotation = 0 }: IconProps) {
  return canvas(
    size,
    size,
    '0 0 12 12',
    <Path d="M3 9l6-6M4 3h5v5" stroke={color} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" transform={`rotate(${rotation} 6 6)`} />,
  )
})
