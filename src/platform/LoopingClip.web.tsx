import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { animations } from './animations.web'
import { currentAppState, onAppStateChange } from './app-state.web'
import type * as phone from './LoopingClip'

export const LoopingClip: typeof phone.LoopingClip = ({ source, isPlaying, fit = 'cover', onFirstFrame, style }) => {
  const video = useRef<HTMLVideoElement>(null)
  useEffect(() => {
    const clip = video.current
    if (!clip) return
    const follow = () => {
      // It fails when the clip is paused before it has begun, or when the browser saves power.
      if (isPlaying && !animations.skip && currentAppState() !== 'background') clip.play().catch(() => {})
      else clip.pause()
    }
    follow()
    return onAppStateChange(follow)
  }, [isPlaying])
  // A cached clip can be there before the page listens.
  const hearsFirstFrame = useEffectEvent(() => {
    if (video.current && video.current.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA) onFirstFrame?.()
  })
  useEffect(() => hearsFirstFrame(), [])
  return (
    <video
      ref={video}
      src={addressOf(source)}
      loop
      muted
      playsInline
      aria-hidden
      onLoadedData={onFirstFrame}
      style={{ ...(StyleSheet.flatten(style) as object), objectFit: fit }}
    />
  )
}

/** The bundler gives a path, or a record around it. */
const addressOf = (source: unknown): string => (typeof source === 'string' ? source : (source as { uri: string }).uri)
