import { files } from './expo/files'

type FrameCallback = (frame: object) => void
let onFrame: FrameCallback | undefined

/** A picture from the lens, for whoever reads the camera's frames. */
export const showFrame = (frame: object) => onFrame?.(frame)

/** Begins like every such picture; here it holds nothing else. */
const JPEG = '\xff\xd8\xff\xe0'
const size = { width: 1600, height: 1200 }

let saved = 0

/** What the camera's objects answer where a declaration cannot tell. */
export const cameraAnswers: Record<string, object> = {
  CameraFactory: { cameraPermissionStatus: 'authorized', requestCameraPermission: async () => true },
  CameraDevice: { id: 'back', type: 'wide-angle', position: 'back', minZoom: 1, maxZoom: 4 },
  // Frames are read on the one interface thread that there is.
  WorkletQueueFactory: { wrapThreadInQueue: (thread: object) => ({ thread }) },
  NativeThread: { id: 'camera' },
  CameraFrameOutput: { setOnFrameCallback: (callback?: FrameCallback) => void (onFrame = callback) },
  OrientationManager: { currentOrientation: 'up' },
  Photo: { ...size, isMirrored: false },
  Image: {
    ...size,
    async saveToTemporaryFileAsync() {
      const path = `/cache/photo-${++saved}.jpg`
      files.set(`file://${path}`, JPEG)
      return path
    },
  },
}
