import { useEffect } from 'react'
import { SCREEN_PROTECTION_DISABLED } from '@/platform/feature-flags'
import { allowScreenCapture, preventScreenCapture } from '@/platform/screen-capture'

const KEY = 'privacy-cover'

/** Keeps the app out of screenshots and recordings, where the build asks for it. */
export function PrivacyCover() {
  useEffect(() => {
    if (SCREEN_PROTECTION_DISABLED) return
    preventScreenCapture(KEY)
    return () => allowScreenCapture(KEY)
  }, [])
  return null
}
