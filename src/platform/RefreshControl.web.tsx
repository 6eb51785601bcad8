/*
 * Opens a gap above a scroll view when it is pulled down, and asks the owner to refresh. One
 * shared value, opened, moves the content and turns and fades in the spinner, between 0 and ROOM.
 * A pull sets it directly; a release or a change of refreshing animates it to one of the two ends.
 * The owner alone decides refreshing: a release only asks through onRefresh.
 */
import { useEffect, useLayoutEffect, useRef } from 'react'
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import type * as phone from './RefreshControl'
import { listenForPulls } from './pulls.web'

/** The content comes down by this much for the spinner, at half the speed of the pull. */
const ROOM = 56

/** The toolkit's own does nothing in a browser. The scroll view hands itself over as the child. */
function PullToRefresh({ refreshing, onRefresh, progressViewOffset = 0, tintColor, style, children }: RefreshControlProps) {
  const frame = useRef<View>(null)
  const opened = useSharedValue(0)
  // The pull listener is set up once and reads the props from here, so a new onRefresh needs no
  // new listener.
  const latest = useRef({ refreshing, onRefresh })
  useLayoutEffect(() => {
    latest.current = { refreshing, onRefresh }
  })

  useEffect(() => {
    opened.set(withTiming(refreshing ? ROOM : 0))
  }, [refreshing, opened])

  useEffect(() => {
    // The content view, then the scroller in it: one more element around the children would hand
    // the listener the wrong one.
    const scroller = (frame.current as unknown as HTMLElement).firstElementChild!.firstElementChild!
    let answer: ReturnType<typeof setTimeout> | undefined
    const settle = () => opened.set(withTiming(latest.current.refreshing ? ROOM : 0))
    const stop = listenForPulls(scroller, {
      onPull(distance) {
        // The timer of an earlier release would otherwise close the gap under the finger.
        clearTimeout(answer)
        if (!latest.current.refreshing) opened.set(Math.min(ROOM, distance / 2))
      },
      onRelease(distance) {
        // A pull of 80 opens 40 and closes again; from 112 on ROOM is reached and the owner is
        // asked.
        if (latest.current.refreshing || distance / 2 < ROOM) return settle()
        latest.current.onRefresh?.()
        // By then whoever refreshes has said so.
        answer = setTimeout(settle, 100)
      },
    })
    return () => {
      clearTimeout(answer)
      stop()
    }
  }, [opened])

  const content = useAnimatedStyle(() => ({ transform: [{ translateY: opened.value }] }))
  const spinner = useAnimatedStyle(() => ({ opacity: opened.value / ROOM, transform: [{ rotate: `${opened.value * 4}deg` }] }))
  return (
    <View ref={frame} style={[styles.frame, style]}>
      <Animated.View style={[styles.content, content]}>{children}</Animated.View>
      <Animated.View pointerEvents="none" style={[styles.spinner, { top: progressViewOffset }, spinner]}>
        <ActivityIndicator color={tintColor} animating={refreshing} hidesWhenStopped={false} />
      </Animated.View>
    </View>
  )
}

export const RefreshControl = PullToRefresh as unknown as typeof phone.RefreshControl

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, minHeight: 0, overflow: 'hidden' },
  content: { flex: 1, minHeight: 0 },
  spinner: { position: 'absolute', alignSelf: 'center', width: ROOM, height: ROOM, alignItems: 'center', justifyContent: 'center' },
})
