import { use, useEffect, useRef } from 'react'
import { onAppStateChange } from '@/platform/app-state'
import { keyboardNow } from '@/platform/keyboard'
import { useAppLockStore } from '@/session'
import { PageInFront, useSheetOpenStore } from '@/ui'
import type { FieldHandle } from '@/ui/InputField'

/** Until then, whatever lay above the page may still take the focus with it as it goes. */
const REFOCUS_MS = 350

/** Keeps the keyboard up while the page is in front, with neither a sheet nor the lock above it. Another `subject` asks for it anew. */
export function useAmountFocus(subject: string) {
  const field = useRef<FieldHandle>(null)
  const isInFront = use(PageInFront)
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  const isCovered = useSheetOpenStore(({ count }) => count > 0)
  const isFree = isInFront && !isLocked && !isCovered

  useEffect(() => {
    if (!isFree) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const focus = () => field.current?.focus()
    const focusIfHidden = () => {
      if (!keyboardNow().shown) focus()
    }
    const insist = () => {
      clearTimeout(timer)
      timer = setTimeout(focusIfHidden, REFOCUS_MS)
    }
    const frame = requestAnimationFrame(focus)
    insist()
    const stopListening = onAppStateChange((state) => {
      if (state !== 'active') return
      focusIfHidden()
      insist()
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
      stopListening()
    }
  }, [isFree, subject])

  return field
}
