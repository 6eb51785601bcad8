import { useEffect, useRef } from 'react'
import { AccessibilityInfo, Platform } from 'react-native'

/**
 * Speaks a text that changes while its page stays; an empty one says nothing. Only iPhones need it: browsers and Android
 * speak by themselves what changes within an `aria-live` or an alert.
 */
export function useSpokenChange(text: string): void {
  const last = useRef(text)
  useEffect(() => {
    if (text === last.current) return
    last.current = text
    if (text && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text)
  }, [text])
}
