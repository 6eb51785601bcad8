import { useCallback, useEffect, useState } from 'react'
import { TOAST_DURATION_MS } from '@/ui'

/** Whether a toast is visible, and what shows it. Shown again while it stands, it stays no longer. */
export function useBriefToast(): [boolean, () => void] {
  const [isVisible, setVisible] = useState(false)
  useEffect(() => {
    if (!isVisible) return
    const timer = setTimeout(() => setVisible(false), TOAST_DURATION_MS)
    return () => clearTimeout(timer)
  }, [isVisible])
  return [isVisible, useCallback(() => setVisible(true), [])]
}
