import { useMemo } from 'react'
import { frameWidth } from '@/platform/app-frame'
import { useWindowSize } from '@/platform/window-size'

export { frameWidth as getLayoutWidth, WEB_MAX_APP_WIDTH } from '@/platform/app-frame'

export type LayoutWidth = { width: number; height: number; windowWidth: number; windowHeight: number }

/** The size to lay out for: a phone's window, or the app's frame in a browser. */
export function useLayoutWidth(): LayoutWidth {
  const { width, height } = useWindowSize()
  return useMemo(() => ({ width: frameWidth(width), height, windowWidth: width, windowHeight: height }), [width, height])
}
