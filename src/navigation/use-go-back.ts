import { useRouter } from 'expo-router'
import { useCallback } from 'react'

/** A page opened by its address has nothing beneath it in a browser; its Back leads home. */
export function useGoBack(): () => void {
  const router = useRouter()
  return useCallback(() => (router.canGoBack() ? router.back() : router.replace('/')), [router])
}
