import { memo } from 'react'
import { Path, Svg } from 'react-native-svg'
import { type IconProps, primary } from './icon'

export const DiagonalArrowIcon = memo(function DiagonalArrowIcon({ size = 24, color = primary(), rotation = 0 }: IconProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 12 12" fill="none">
      <Path
        d="M3 9l6-6M4 3h5v5"
        stroke={color}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
        transform={`rotate(${rotation} 6 6)`}
      />
    </Svg>
  )
})
