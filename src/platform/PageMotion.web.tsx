import { useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import type * as phone from './PageMotion'

const FROM = { in: 'translateX(100%)', back: 'translateX(-30%)' }
const TIMING = { duration: 350, easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)' }

/** The browser's router only puts one page in the place of another, so the page that arrives slides in. */
export const PageMotion: typeof phone.PageMotion = ({ arrival: { count, comes }, children }) => {
  const page = useRef<View>(null)
  useLayoutEffect(() => {
    if (!comes || matchMedia('(prefers-reduced-motion: reduce)').matches) return
    const motion = (page.current as unknown as HTMLElement | null)?.animate([{ transform: FROM[comes] }, { transform: 'none' }], TIMING)
    return () => motion?.cancel()
  }, [count, comes])
  return (
    <View ref={page} style={{ flex: 1 }}>
      {children}
    </View>
  )
}
