import { useCallback, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

/** 0 until the view has been laid out. */
export function useMeasuredWidth(): [number, (event: LayoutChangeEvent) => void] {
  const [width, setWidth] = useState(0)
  return [width, useCallback(({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width), [])]
}
