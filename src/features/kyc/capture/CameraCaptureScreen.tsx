/*
 * Runs the camera page on which a person photographs a paper or their face. Shots and picked files
 * both end in `review` of `useCapturedFile`, which sets `file` and so swaps the camera for the
 * review page; only its `use` hands the file to `onCapture`. Meanwhile `useFrameCheck` supplies
 * the advice and the colour of the frame, and `useCameraTurns` says when the camera runs and what
 * is wrong with it. The frame and the whole page are measured through the refs of
 * `useCaptureLayout`, so both must stay attached.
 */
import { StatusBar } from 'expo-status-bar'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FaceCamera, PaperCamera } from '@/platform/CaptureCamera'
import { Overlay, PageHeading, TouchShield } from '@/ui'
import { APP_HEADER_CIRCLE_BUTTON_SIZE } from '@/ui/header-buttons'
import { useLowWindow } from '@/ui/hooks'
import { ScreenFooter } from '@/ui/layout'
import { spacingTokens } from '@/ui/tokens'
import { KycFlowHeader } from '../frame'
import { CaptureControls, TorchButton } from './CaptureControls'
import { CaptureFrame } from './CaptureFrame'
import { CAPTURE_BACKGROUND } from './CapturePage'
import type { KycCameraCaptureProps } from './capture-props'
import { useCapturedFile } from './captured-file'
import { KYC_CAPTURE_SHAPES } from './frame-shapes'
import { Guidance } from './Guidance'
import { KycCaptureReviewScreen } from './KycCaptureReviewScreen'
import { sampleLumaGrid } from './luma-grid'
import { useCameraTurns } from './use-camera-turns'
import { useFrameCheck } from './use-frame-check'
import { useCaptureLayout } from './use-layout'
import { usePickers } from './use-pickers'
import { useShots } from './use-shots'

/**
 * Stands outside the component so that the camera gets the same object at every render.
 */
const DOCUMENT_READER = { everyMs: 120, read: sampleLumaGrid }

/** Says what to change until the picture is good, and takes it whenever the person wants. */
export function CameraCaptureScreen({ title, hint, shape, allowGallery, allowPdf, onBack, onContinueLater, onCapture }: KycCameraCaptureProps) {
  const { top } = useSafeAreaInsets()
  const isLow = useLowWindow(ROOMY)
  const { file, review, use, retake } = useCapturedFile(onCapture)
  const { pickPicture, pickPdf } = usePickers(review)
  const layout = useCaptureLayout()
  const shots = useShots(layout, review)
  const { documents, onFaces, isReady, advice } = useFrameCheck(shape, hint, layout, shots)
  const { isActive, problem, onError } = useCameraTurns()

  // Must stay below all the hooks, which have to run in the same order whether or not there is a
  // file. Only a face is mirrored, to match its preview.
  if (file) return <KycCaptureReviewScreen file={file} mirrored={shape === 'face'} onUse={use} onRetake={retake} onContinueLater={onContinueLater} />

  const { topGap, flash } = KYC_CAPTURE_SHAPES[shape]
  // Both cameras share these. An error reported here comes back as `problem`, which takes the
  // place of the advice below the frame.
  const camera = { ref: shots.camera, isActive, onError }
  // A camera that stops puts its torch out.
  const torch = flash && <TorchButton key={String(isActive)} size={isLow ? APP_HEADER_CIRCLE_BUTTON_SIZE : 56} camera={shots.camera} />

  // Order matters here: the mask of the frame reaches far over its neighbours and would darken the
  // header, which comes before it, without the `zIndex`. `overflow` cuts the mask off at the edge
  // of the page. In a low window the torch moves up beside the back button and the gaps shrink,
  // which leaves the height to the frame.
  return (
    <View ref={layout.root} style={{ flex: 1, overflow: 'hidden', backgroundColor: CAPTURE_BACKGROUND }}>
      <StatusBar style="light" />
      <Overlay>{shape === 'face' ? <FaceCamera {...camera} onFaces={onFaces} /> : <PaperCamera {...camera} {...documents} reader={DOCUMENT_READER} />}</Overlay>
      <View style={{ zIndex: 1, paddingTop: top + 12, paddingHorizontal: spacingTokens.screenPadding, gap: isLow ? LEAST_GAP : 20 }}>
        <View>
          <KycFlowHeader onBack={onBack} onContinueLater={onContinueLater} />
          {isLow && <View style={{ position: 'absolute', left: APP_HEADER_CIRCLE_BUTTON_SIZE + 8 }}>{torch}</View>}
        </View>
        <PageHeading centred small={isLow} title={title} />
      </View>
      <Gap height={topGap - 24} />
      <CaptureFrame ref={layout.hole} shape={shape} isReady={isReady} />
      <Gap height={isLow ? LEAST_GAP : 56} />
      {!isLow && <View style={{ alignItems: 'center' }}>{torch}</View>}
      <View style={{ flexGrow: 1 }} />
      <ScreenFooter>
        <View style={{ paddingTop: isLow ? 0 : LEAST_GAP, paddingHorizontal: 24, gap: isLow ? LEAST_GAP : 20 }}>
          <Guidance isSmall={isLow} hint={hint} advice={problem ?? advice} />
          <CaptureControls isBusy={shots.isBusy} onTake={shots.take} onPickPicture={allowGallery ? pickPicture : undefined} onPickPdf={allowPdf ? pickPdf : undefined} />
        </View>
      </ScreenFooter>
      <TouchShield since="here" />
    </View>
  )
}

/**
 * The least a gap may shrink to, and the plain size of most gaps in a low window.
 */
const LEAST_GAP = 12

/** On lower phones long words would leave the frame the size of a stamp. */
const ROOMY = 760

/** Gives way long before the frame does. */
const Gap = ({ height }: { height: number }) => <View style={{ height, minHeight: LEAST_GAP, flexShrink: 1000 }} />
