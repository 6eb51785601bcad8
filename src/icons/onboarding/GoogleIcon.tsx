import { memo, useId } from 'react'
import { Path, Svg } from 'react-native-svg'
import type { IconProps } from '../icon'

export const GoogleIcon = memo(function GoogleIcon({ size = 20 }: IconProps) {
  const id = useId()
  return (
    <Svg width={size} height={size} viewBox="0 0 20 20" fill="none">
      <Path id={id} d="M15 5a7 7 0 1 0 2 5h-7" stroke="#4285F4" strokeWidth={3} />
    </Svg>
  )
})
