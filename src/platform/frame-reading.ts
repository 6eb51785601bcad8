export type FrameSize = { width: number; height: number }

/** The brightness of a frame. Its rows may be longer than the picture is wide. */
export type LumaPlane = FrameSize & { bytesPerRow: number; bytes: Uint8Array }

/** Makes something small of a frame, on the camera's own thread: `read` is a worklet, and calls nothing but worklets. */
export type FrameReader<T> = { everyMs: number; read: (plane: LumaPlane) => T }

/** Its planes have a width, too, which counts what fills their rows up on some phones. */
type Frame = FrameSize & {
  getPlanes: () => { bytesPerRow: number; getPixelBuffer: () => ArrayBuffer }[]
  dispose: () => void
}

type Time = { getDirty: () => number; setBlocking: (time: number) => void }

/** A camera without a free frame stands still, so each one is released, whatever happens. null: not read. */
export function readFrame<T>(frame: Frame, { everyMs, read }: FrameReader<T>, lastReadAt: Time): { result: T; size: FrameSize } | null {
  'worklet'
  try {
    const now = Date.now()
    if (now - lastReadAt.getDirty() < everyMs) return null
    lastReadAt.setBlocking(now)
    const { width, height } = frame
    const plane = frame.getPlanes()[0]
    if (!plane || !width) return null
    return { result: read({ width, height, bytesPerRow: plane.bytesPerRow, bytes: new Uint8Array(plane.getPixelBuffer()) }), size: { width, height } }
  } finally {
    frame.dispose()
  }
}
