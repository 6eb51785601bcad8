import { useEffect } from 'react'
import { hideNativeSplash } from '@/platform/native-splash'

/** The system's picture gives way as soon as the app draws its own. */
export function SplashScreenController() {
  useEffect(hideNativeSplash, [])
  return null
}
