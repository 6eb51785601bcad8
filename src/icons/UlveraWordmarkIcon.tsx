import { memo } from 'react'
import { Path, Svg } from 'react-native-svg'
import { type IconProps, primary } from './icon'
import { BADGE, NAME } from './ulvera-logo'

export const UlveraWordmarkIcon = memo(function UlveraWordmarkIcon({ width = 91, color = primary() }: IconProps) {
  return (
    <Svg width={width} height={(width * 20) / 91} viewBox="0 0 91 20" fill="none">
      <Path d={BADGE + NAME} fill={color} />
    </Svg>
  )
})
