import { use, useEffect, useRef } from 'react'
import { onAppStateChange } from '@/platform/app-state'
import { focusedField } from '@/platform/focused-field'
import { keyboardNow } from '@/platform/keyboard'
import { useAppLockStore } from '@/session'
import { PageInFront } from '@/ui'
import type { FieldHandle } from '@/ui/InputField'
import { useSheetOpenStore, useSheetPresenterStore } from '@/ui/sheet/sheet-counts'

/** By then a window that has closed has given the focus back to the button that had opened it. */
const SETTLED_MS = 100
/** Right after its return, the system may still take the keyboard away again. */
const REFOCUS_MS = 350

/** Keeps the keyboard up while the page is in front, with neither a sheet nor the lock above it. Another `subject` asks for it anew. */
export function useAmountFocus(subject: string) {
  const field = useRef<FieldHandle>(null)
  const delay = useRef(0)
  const isInFront = use(PageInFront)
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  const isSheetOpen = useSheetOpenStore(({ count }) => count > 0)
  const hasSheetWindow = useSheetPresenterStore(({ busy }) => Object.values(busy).some((sheets) => sheets > 0))
  const isFree = isInFront && !isLocked && !isSheetOpen && !hasSheetWindow

  useEffect(() => {
    if (!isFree) return
    const focus = () => field.current?.focus()
    const focusIfHidden = () => {
      if (!keyboardNow().shown) focus()
    }
    const before = focusedField()
    // Whoever has pressed on another field meanwhile writes there.
    const focusUnlessTaken = () => {
      if ([null, before].includes(focusedField())) focus()
    }
    let timer = setTimeout(focusUnlessTaken, delay.current)
    const stopListening = onAppStateChange((state) => {
      if (state !== 'active') return
      focusIfHidden()
      clearTimeout(timer)
      timer = setTimeout(focusIfHidden, REFOCUS_MS)
    })
    return () => {
      delay.current = SETTLED_MS
      clearTimeout(timer)
      stopListening()
    }
  }, [isFree, subject])

  return field
}
