import engine from '@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm'
import { useEffect, useRef } from 'react'
import type * as phone from './AnimationPlayer'
import { played } from './device.web'
import { logWarning } from './log'

/** Scenarios that are about something else need not wait for it. */
const animations = played('animations', { skip: false })

export const AnimationPlayer: typeof phone.AnimationPlayer = ({ source, onEnd }) => {
  const canvas = useRef<HTMLCanvasElement>(null)
  const latestEnd = useRef(onEnd)
  useEffect(() => {
    latestEnd.current = onEnd
  })
  const plays = onEnd !== undefined

  useEffect(() => {
    if (plays && animations.skip) return latestEnd.current?.()
    let stop = () => {}
    let isGone = false
    const play = async () => {
      const { DotLottie } = await import('@lottiefiles/dotlottie-web')
      if (isGone) return
      // Left alone, the player fetches its engine from its maker.
      DotLottie.setWasmUrl(engine)
      const player = new DotLottie({
        canvas: canvas.current!,
        data: JSON.stringify(source),
        autoplay: plays,
        loop: false,
        layout: { fit: 'cover', align: [0.5, 0.5] },
        renderConfig: { autoResize: true },
      })
      player.addEventListener('complete', () => latestEnd.current?.())
      if (!plays) player.addEventListener('load', () => player.setFrame(player.totalFrames - 1))
      stop = () => player.destroy()
    }
    play().catch((error) => logWarning('[splash] animation not played', error))
    return () => {
      isGone = true
      stop()
    }
  }, [source, plays])

  return <canvas ref={canvas} style={{ position: 'absolute', inset: 0, width: '100%', height: '100%' }} />
}
