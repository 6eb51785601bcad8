import { useCallback, useImperativeHandle, useLayoutEffect, useMemo, useRef, useState, type Ref, type RefObject } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import {
  Camera,
  CommonResolutions,
  useCameraDevice,
  useFrameOutput,
  useOrientation,
  usePhotoOutput,
  type CameraOutput,
  type CameraRef,
  type Frame,
  type Photo,
} from 'react-native-vision-camera'
import { createFaceDetectorOutput, transformFacesToPreviewCoordinates, type Face } from 'react-native-vision-camera-face-detector'
import { createSynchronizable, scheduleOnRN } from 'react-native-worklets'
import { readFrame, type FrameReader, type FrameSize } from './frame-reading'
import { seenBy, turnedOver, type HeldAs } from './held-as'

/** Takes much memory until it is disposed. Each change gives another one. */
export type MemoryPicture = {
  width: number
  height: number
  /** Clockwise. */
  rotateAsync: (degrees: number, byFlagOnly: boolean) => Promise<MemoryPicture>
  cropAsync: (left: number, top: number, right: number, bottom: number) => Promise<MemoryPicture>
  resizeAsync: (width: number, height: number) => Promise<MemoryPicture>
  /** Quality from 0 to 100. Gives the file's path. */
  saveToTemporaryFileAsync: (format: 'jpg', quality: number) => Promise<string>
  dispose: () => void
}

export type Shot = {
  image: MemoryPicture
  /** The pixels lie as the lens saw them, and the picture only says how to turn them. */
  isTurnedByFlag: boolean
  /** As the lens sees it. */
  heldAs: HeldAs
  release: () => void
}

/** Bounds are in pixels of the frame. */
export type DetectedFace = {
  bounds: { x: number; y: number; width: number; height: number }
  yawAngle: number
  pitchAngle: number
  rollAngle: number
  /** From 0 to 1. */
  leftEyeOpenProbability?: number
  rightEyeOpenProbability?: number
  frameWidth: number
  frameHeight: number
}

export type CaptureCameraControls = {
  takePhoto: () => Promise<Shot>
  /** Fails while there is no camera, and where it has no torch. */
  setTorch: (isOn: boolean) => Promise<void>
}

type CommonProps = {
  ref?: Ref<CaptureCameraControls>
  /** Only then it runs. */
  isActive: boolean
  onError: (error: Error) => void
}

export type PaperCameraProps<T> = CommonProps & {
  reader: FrameReader<T>
  onRead: (result: T, size: FrameSize) => void
  /** The frames cannot be read. Photos can still be taken. */
  onUnreadable: (message: string) => void
}

export type FaceCameraProps = CommonProps & { onFaces: (faces: DetectedFace[]) => void }

/** Fills its parent with what the back camera sees, and reads its frames. */
export function PaperCamera<T>({ reader, onRead, onUnreadable, ...lens }: PaperCameraProps<T>) {
  const view = useRef<CameraRef>(null)
  const [lastReadAt] = useState(() => createSynchronizable(0))
  const tell = useStable(onRead)
  const giveUp = useStable(onUnreadable)
  const onFrame = useCallback(
    (frame: Frame) => {
      'worklet'
      try {
        const read = readFrame(frame, reader, lastReadAt)
        if (read) scheduleOnRN(tell, read.result, read.size)
      } catch (error) {
        scheduleOnRN(giveUp, String(error))
      }
    },
    [reader, lastReadAt, tell, giveUp],
  )
  // The photo has the same proportions, so frame and photo show the same.
  const frames = useFrameOutput({
    targetResolution: CommonResolutions.HD_4_3,
    pixelFormat: 'yuv',
    enablePhysicalBufferRotation: true,
    enablePreviewSizedOutputBuffers: true,
    onFrame,
    onFrameDropped: ignore,
  })
  return <Lens {...lens} side="back" analysis={frames} view={view} />
}

/** Fills its parent with what the front camera sees, as a mirror does, and finds faces in it. */
export function FaceCamera({ onFaces, ...lens }: FaceCameraProps) {
  const view = useRef<CameraRef>(null)
  const size = useRef<FrameSize>({ width: 0, height: 0 })
  const tell = useStable((found: Face[]) => {
    const faces = placedOn(view.current, found)
    const { width: frameWidth, height: frameHeight } = size.current
    if (faces && frameWidth) onFaces(faces.map((face) => ({ ...face, frameWidth, frameHeight })))
  })
  const [detector] = useState(() =>
    createFaceDetectorOutput({
      cameraFacing: 'front',
      performanceMode: 'accurate',
      runClassifications: true,
      autoMode: true,
      onFacesDetected: tell,
      onError: ignore,
    }),
  )
  return (
    <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => void (size.current = nativeEvent.layout)}>
      <Lens {...lens} side="front" analysis={detector} view={view} />
    </View>
  )
}

/** The detector's own frames lie on their side on some phones. The view never does, but cannot tell before it shows something: null. */
function placedOn(view: CameraRef | null, faces: Face[]): Face[] | null {
  try {
    return view && transformFacesToPreviewCoordinates(faces, view)
  } catch {
    return null
  }
}

type LensProps = CommonProps & { side: 'back' | 'front'; analysis: CameraOutput; view: RefObject<CameraRef | null> }

function Lens({ ref, side, analysis, view, isActive, onError }: LensProps) {
  const device = useCameraDevice(side)
  const photos = usePhotoOutput({ qualityPrioritization: 'quality' })
  const orientation = useOrientation('device')
  const outputs = useMemo(() => [photos, analysis], [photos, analysis])
  const fail = useStable(onError)

  useImperativeHandle(ref, () => ({
    takePhoto: async () => {
      const heldAs = seenBy(side, namedByEdge(orientation ?? 'up'))
      const photo = await photos.capturePhoto({}, {})
      try {
        const image = await pictureOf(photo)
        const release = () => [image, photo].forEach((one) => one.dispose())
        return { image, isTurnedByFlag: IS_IPHONE, heldAs, release }
      } catch (error) {
        photo.dispose()
        throw error
      }
    },
    setTorch: async (isOn) => {
      const controller = view.current?.controller
      if (!controller) throw new Error('There is no camera yet')
      await controller.setTorchMode(isOn ? 'on' : 'off')
    },
  }))

  if (!device) return null
  return (
    <Camera
      ref={view}
      style={StyleSheet.absoluteFill}
      device={device}
      isActive={isActive}
      outputs={outputs}
      orientationSource="interface"
      resizeMode="cover"
      onError={fail}
    />
  )
}

/** The front camera's view is a mirror, and some phones mirror its photos as well. */
async function pictureOf(photo: Photo) {
  const picture = await photo.toImageAsync()
  if (!photo.isMirrored) return picture
  try {
    return await picture.mirrorHorizontallyAsync()
  } finally {
    picture.dispose()
  }
}

const IS_IPHONE = Platform.OS === 'ios'

/** The camera names a phone on its side after the edge that is up on Android, and after the one that is down on an iPhone. */
const namedByEdge = (orientation: HeldAs): HeldAs => (IS_IPHONE ? turnedOver(orientation) : orientation)

const ignore = () => {}

/** Calls the newest handler, and stays the same: a new one would set up the camera anew. */
function useStable<Args extends unknown[]>(handler: (...args: Args) => void): (...args: Args) => void {
  const newest = useRef(handler)
  useLayoutEffect(() => void (newest.current = handler))
  return useCallback((...args: Args) => newest.current(...args), [])
}
