/*
 * Drives a sheet's opening, closing and dragging through shared values. `openProgress` runs from 0
 * to 1 with `shown`, while `dragY` and `sheetHeight` follow the finger; the two animated styles
 * combine them into one position. A released drag goes through `releasedDrag`: a close is only a
 * request to `onDragAway`, and the closing animation starts once `shown` turns false. The caller
 * has to attach `pan`, both styles and `onPanelLayout` for the parts to work together.
 */
import { useCallback, useEffect, useMemo, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { Gesture } from 'react-native-gesture-handler'
import { Easing, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { ignoreNextClick } from '@/platform/next-click'
import { SHEET_CLOSE_DURATION_MS } from './presented-sheet'
import { HALF_DETENT, releasedDrag } from './released-drag'

const SHEET_SPRING = { damping: 32, stiffness: 320, mass: 1, overshootClamping: true }
const SHEET_CLOSE = { duration: SHEET_CLOSE_DURATION_MS, easing: Easing.in(Easing.cubic) }

type Motion = {
  shown: boolean
  fullHeight: number
  windowHeight: number
  resizable: boolean
  fades: boolean
  /** Must stay the same function, or a drag under way would be cut off. */
  onDragAway: () => void
}

/** Everything here moves on the interface thread; a drag reaches the script only when it closes the sheet. */
export function useSheetMotion({ shown, fullHeight, windowHeight, resizable, fades, onDragAway }: Motion) {
  const openProgress = useSharedValue(0)
  const dragY = useSharedValue(0)
  const sheetHeight = useSharedValue(fullHeight)
  // The window's height stands in until `onPanelLayout` has measured the panel.
  const panelHeight = useSharedValue(windowHeight)
  const dragStart = useSharedValue({ dragY: 0, sheetHeight: fullHeight })

  useEffect(() => {
    if (!shown) {
      // `dragY` is left alone here, so a sheet that was dragged away goes on down from where the
      // finger left it.
      openProgress.value = withTiming(0, SHEET_CLOSE)
      return
    }
    // A sheet that turns round at half height grows to full height from where its upper edge stands.
    if (resizable) dragY.value = Math.max(0, dragY.value + fullHeight - sheetHeight.value)
    sheetHeight.value = fullHeight
    // The spring starts from the value set above. At full height 800 and sheet height 400 with no
    // drag, `dragY` becomes 400 first, so 400 stays visible and then grows to 800.
    dragY.value = withSpring(0, SHEET_SPRING)
    openProgress.value = withSpring(1, SHEET_SPRING)
  }, [shown, fullHeight, resizable, openProgress, dragY, sheetHeight])

  const [draggedAway, setDraggedAway] = useState(0)
  const askToClose = useCallback(() => {
    onDragAway()
    setDraggedAway((times) => times + 1)
  }, [onDragAway])
  // Whoever keeps the sheet open gets it back.
  useEffect(() => {
    // The count makes this run after each drag that asked to close, even though `shown` has not
    // changed. If the owner has set `shown` to false by then, nothing springs back. The initial 0
    // keeps it from running before any such drag.
    if (shown && draggedAway) dragY.value = withSpring(0, SHEET_SPRING)
  }, [shown, draggedAway, dragY])

  const pan = useMemo(
    () =>
      Gesture.Pan()
        .activeOffsetY([-8, 8])
        .failOffsetX([-24, 24])
        .onStart(() => {
          ignoreNextClick()
          // Starting from the current values lets a finger catch the sheet in mid-spring without a
          // jump.
          dragStart.value = { dragY: dragY.value, sheetHeight: sheetHeight.value }
        })
        .onUpdate(({ translationY }) => {
          if (resizable && translationY < 0) sheetHeight.value = fullHeight
          // Growing the panel must not move its upper edge. From 400 to a full height of 800,
          // `grown` is 400; with the finger 50 up, `dragY` is 350 and 450 stays visible, which is
          // the old 400 plus 50.
          const grown = sheetHeight.value - dragStart.value.sheetHeight
          dragY.value = Math.max(0, dragStart.value.dragY + grown + translationY)
        })
        .onEnd(({ velocityY }, finished) => {
          const becomes = releasedDrag({
            dragY: dragY.value,
            velocity: velocityY,
            panelHeight: panelHeight.value,
            detents: resizable ? { sheetHeight: sheetHeight.value, fullHeight } : undefined,
          })
          // A gesture that was cancelled closes nothing, even if it got far enough; it falls
          // through to the spring back.
          if (becomes === 'close' && finished) {
            scheduleOnRN(askToClose)
            return
          }
          if (becomes !== 'close' && resizable) {
            // The height changes at once, and `dragY` makes up for it. Let go at height 800 and
            // `dragY` 300 without speed, the sheet rests at 400: `dragY` becomes -100, so 500 is
            // still visible before the spring brings it to 400. `dragY` has to be corrected first,
            // while `sheetHeight` still has its old value.
            dragY.value += becomes.restAt - sheetHeight.value
            sheetHeight.value = becomes.restAt
          }
          dragY.value = withSpring(0, SHEET_SPRING)
        }),
    [resizable, fullHeight, askToClose, dragStart, dragY, sheetHeight, panelHeight],
  )

  const backdropStyle = useAnimatedStyle(() => {
    // Between full and half height the backdrop keeps its strength, so that nothing flashes where the height changes at once.
    const inSight = resizable ? (sheetHeight.value - dragY.value) / (fullHeight * HALF_DETENT) : 1 - dragY.value / Math.max(1, panelHeight.value)
    // The clamp holds a resizable sheet's backdrop at full strength from half height upwards. With
    // a full height of 800, 600 visible gives 1.5 and so 1, while 200 visible gives 0.5.
    return { opacity: openProgress.value * Math.min(1, Math.max(0, inSight)) }
  })

  // A fading sheet stays in place and changes its opacity. The other kind slides in from a whole
  // window height below: at progress 0.25 in a window of 800 it stands 600 down, plus any drag.
  const panelStyle = useAnimatedStyle(() => ({
    ...(resizable && { height: sheetHeight.value }),
    opacity: fades ? openProgress.value : 1,
    transform: [{ translateY: dragY.value + (fades ? 0 : (1 - openProgress.value) * windowHeight) }],
  }))

  const onPanelLayout = (event: LayoutChangeEvent) => {
    panelHeight.value = event.nativeEvent.layout.height
  }

  return { pan, backdropStyle, panelStyle, onPanelLayout }
}
