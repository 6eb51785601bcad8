/*
 * Swaps one pane for another when `id` changes and keeps the old one mounted for the length of its
 * fade. The list of panes is adjusted while rendering: a new `id` appends a pane, and new children
 * under the same `id` replace those of the last one. A timer then drops all but the last. Each
 * pane runs its own animation, from the offset it was created with to zero.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { useWindowSize } from '@/platform/window-size'
import type { Step } from './use-tab-slide'

type SlidingPaneProps = {
  /** Another one brings another pane. */
  id: string
  comesFrom: Step
  /** The first pane stands there at once. */
  firstStands?: boolean
  children: ReactNode
}

const SLIDE = { duration: 220, easing: Easing.out(Easing.cubic) }
const FADE = { duration: 120 }

/** One pane at a time: the next one slides in from its side, while the last one fades where it is and makes room at once. */
export function SlidingPane({ id, comesFrom, firstStands = false, children }: SlidingPaneProps) {
  const [panes, setPanes] = useState([{ id, children, from: firstStands ? 0 : comesFrom }])
  const shown = panes.at(-1)!
  // Only the last pane is kept beside the new one, so quick changes don't pile up. The leaving
  // pane keeps the children it had.
  if (shown.id !== id) setPanes([shown, { id, children, from: comesFrom }])
  else if (shown.children !== children) setPanes([...panes.slice(0, -1), { ...shown, children }])

  useEffect(() => {
    const timer = setTimeout(() => setPanes((all) => (all.length > 1 ? all.slice(-1) : all)), FADE.duration)
    return () => clearTimeout(timer)
  }, [id])

  return (
    <View>
      {panes.map((pane, index) => (
        <Pane key={pane.id} from={pane.from} isLeaving={index < panes.length - 1}>
          {pane.children}
        </Pane>
      ))}
    </View>
  )
}

/**
 * `from` counts only at mounting: 1 starts a window's width to the right, -1 to the left, 0 in
 * place.
 */
function Pane({ from, isLeaving, children }: { from: number; isLeaving: boolean; children: ReactNode }) {
  const { width } = useWindowSize()
  const away = useSharedValue(from)
  const opacity = useSharedValue(1)
  useEffect(() => {
    away.value = withTiming(0, SLIDE)
  }, [away])
  useEffect(() => {
    // Back to 1 as well: a pane called back during its fade is still mounted under its key and has
    // to reappear.
    opacity.value = withTiming(isLeaving ? 0 : 1, FADE)
  }, [opacity, isLeaving])
  const style = useAnimatedStyle(() => ({ opacity: opacity.value, transform: [{ translateX: away.value * width }] }))
  return (
    <Animated.View aria-hidden={isLeaving} style={[isLeaving && styles.leaving, style]}>
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({ leaving: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' } })
