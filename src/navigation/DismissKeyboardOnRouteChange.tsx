/*
 * Closes the keyboard and tags crash reports with the current path, on mount and after each change
 * of path.
 */
import { usePathname } from 'expo-router'
import { useEffect } from 'react'
import { setCrashTag } from '@/platform/crash-reports'
import { dismissKeyboard } from '@/ui/dismiss-keyboard'

export function DismissKeyboardOnRouteChange() {
  const path = usePathname()
  useEffect(() => {
    dismissKeyboard()
    setCrashTag('route', path)
  }, [path])
  return null
}
