import { useVideoPlayer, VideoView, type VideoSource } from 'expo-video'
import { useEffect } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { onAppStateChange } from './app-state'

export type LoopingClipProps = {
  source: VideoSource
  /** Rests in the background, too. */
  isPlaying: boolean
  /** Whether the film fills its frame or is shown whole. */
  fit?: 'cover' | 'contain'
  onFirstFrame?: () => void
  style?: StyleProp<ViewStyle>
}

/** A silent film without end. */
export function LoopingClip({ source, isPlaying, fit = 'cover', onFirstFrame, style }: LoopingClipProps) {
  const player = useVideoPlayer(source, (fresh) => {
    fresh.loop = true
    fresh.muted = true
    // A page with a clip may lie open for long, and the phone goes to sleep all the same.
    fresh.keepScreenOnWhilePlaying = false
  })
  useEffect(() => {
    if (!isPlaying) return
    player.play()
    const stopListening = onAppStateChange((state) => (state === 'background' ? player.pause() : player.play()))
    return () => {
      stopListening()
      player.pause()
    }
  }, [player, isPlaying])
  return <VideoView player={player} nativeControls={false} contentFit={fit} surfaceType="textureView" onFirstFrameRender={onFirstFrame} style={style} />
}
