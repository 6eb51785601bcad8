/*
 * Draws badge and name as one path; height follows width at 91 to 20, so 182 wide is 40 high.
 */
import { memo } from 'react'
import { Path } from 'react-native-svg'
import { canvas, type IconProps, primary } from './icon'
import { BADGE, NAME } from './ulvera-logo'

export const UlveraWordmarkIcon = memo(function UlveraWordmarkIcon({ width = 91, color = primary() }: IconProps) {
  return canvas(width, (width * 20) / 91, '0 0 91 20', <Path d={BADGE + NAME} fill={color} />)
})
