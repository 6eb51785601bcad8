import { useRef } from 'react'
import type { View } from 'react-native'
import type { CaptureLayout, CaptureRect } from './cover-crop'

const place = (view: View | null) => new Promise<CaptureRect>((resolve) => view?.measureInWindow((x, y, width, height) => resolve({ x, y, width, height })))

/** Where the frame lies on the screen, as it was last measured. At first nothing is known. */
export function useCaptureLayout() {
  const root = useRef<View>(null)
  const hole = useRef<View>(null)
  const last = useRef<CaptureLayout>(undefined)

  /** Ends with the answer. On a page that is gone, it never does. */
  const measure = async () => {
    const [all, frame] = await Promise.all([place(root.current), place(hole.current)])
    if (!frame.width || !frame.height || !all.width) return
    last.current = {
      hole: { x: frame.x - all.x, y: frame.y - all.y, width: frame.width, height: frame.height },
      root: { width: all.width, height: all.height },
    }
  }
  return { root, hole, last, measure }
}

export type MeasuredLayout = ReturnType<typeof useCaptureLayout>
