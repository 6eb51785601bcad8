import { useFocusEffect } from 'expo-router'
import { useCallback, useRef } from 'react'
import { parseDepositQrLink } from '@/navigation/pay-links'

/** The camera reads a code many times; only the first one counts until the page comes to the front again. */
export function useOneScan(onScanned: (text: string) => void): (code: string) => void {
  const hasScanned = useRef(false)
  useFocusEffect(useCallback(() => void (hasScanned.current = false), []))
  return (code) => {
    const text = code.trim()
    if (!text || hasScanned.current) return
    hasScanned.current = true
    onScanned(parseDepositQrLink(text) ?? text)
  }
}
