import { useCallback, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

/** 0 until the view has been laid out. In a browser a covered page measures 0, which counts for nothing. */
export function useMeasuredWidth(): [number, (event: LayoutChangeEvent) => void] {
  const [width, setWidth] = useState(0)
  return [width, useCallback(({ nativeEvent: { layout } }: LayoutChangeEvent) => void (layout.width > 0 && setWidth(layout.width)), [])]
}
