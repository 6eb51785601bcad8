import { useIsFocused } from 'expo-router'
import { StatusBar } from 'expo-status-bar'
import { useEffect, useState, useSyncExternalStore } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { currentAppState, onAppStateChange } from '@/platform/app-state'
import { FaceCamera, PaperCamera } from '@/platform/CaptureCamera'
import { useAppLockStore } from '@/session'
import { H1, Overlay, Text } from '@/ui'
import { APP_HEADER_CIRCLE_BUTTON_SIZE } from '@/ui/header-buttons'
import { useLowWindow } from '@/ui/hooks'
import { ScreenFooter } from '@/ui/layout'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { KycFlowHeader } from '../frame'
import { CaptureControls, TorchButton } from './CaptureControls'
import { CaptureFrame } from './CaptureFrame'
import { CAPTURE_BACKGROUND } from './CapturePage'
import type { KycCameraCaptureProps } from './capture-props'
import { useCapturedFile } from './captured-file'
import { KYC_CAPTURE_SHAPES } from './frame-shapes'
import { KycCaptureReviewScreen } from './KycCaptureReviewScreen'
import { sampleLumaGrid } from './luma-grid'
import { useFrameCheck } from './use-frame-check'
import { useCaptureLayout } from './use-layout'
import { usePickers } from './use-pickers'
import { useShots } from './use-shots'

const DOCUMENT_READER = { everyMs: 120, read: sampleLumaGrid }

/** Says what to change until the picture is good, and takes it whenever the person wants. */
export function CameraCaptureScreen({ title, hint, shape, allowGallery, allowPdf, onBack, onContinueLater, onCapture }: KycCameraCaptureProps) {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const isLow = useLowWindow()
  const { file, review, use, retake } = useCapturedFile(onCapture)
  const layout = useCaptureLayout()
  const shots = useShots(layout, review)
  const { documentFault, faceFault, onGrid, onFaces } = useFrameCheck(layout, shots)
  const { pickPicture, pickPdf } = usePickers(review)
  const [isBlind, setBlind] = useState(false)
  const [problem, setProblem] = useState<string | null>(null)
  const isInFront = useSyncExternalStore(onAppStateChange, currentAppState) === 'active'
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  const isActive = useIsFocused() && isInFront && !isLocked

  useEffect(() => {
    if (isInFront) setProblem(null)
  }, [isInFront])

  if (file) return <KycCaptureReviewScreen file={file} mirrored={shape === 'face'} onUse={use} onRetake={retake} onContinueLater={onContinueLater} />

  const isReady = shape === 'face' ? !faceFault : !isBlind && !documentFault
  const guidance = () => {
    if (shape === 'face') return t(`kyc.face.guidance.${faceFault ?? 'hold'}`)
    return isBlind || documentFault === 'searching' ? hint : t(`kyc.document.guidance.${documentFault ?? 'hold'}`)
  }
  // A camera that stops puts its torch out.
  const torch = KYC_CAPTURE_SHAPES[shape].flash && <TorchButton key={String(isActive)} size={isLow ? 40 : 56} camera={shots.camera} />
  const camera = { ref: shots.camera, isActive, onError: (error: Error) => setProblem(error.message.split('\n')[0]!) }

  return (
    <View ref={layout.root} style={{ flex: 1, overflow: 'hidden', backgroundColor: CAPTURE_BACKGROUND }}>
      <StatusBar style="light" />
      <Overlay>
        {shape === 'face' ? (
          <FaceCamera {...camera} onFaces={onFaces} />
        ) : (
          <PaperCamera {...camera} reader={DOCUMENT_READER} onRead={onGrid} onUnreadable={() => setBlind(true)} />
        )}
      </Overlay>
      <View style={{ zIndex: 1, paddingTop: top + 12, paddingHorizontal: spacingTokens.screenPadding, gap: isLow ? 12 : 20 }}>
        <View>
          <KycFlowHeader onBack={onBack} onContinueLater={onContinueLater} />
          {isLow && <View style={{ position: 'absolute', left: APP_HEADER_CIRCLE_BUTTON_SIZE + 8 }}>{torch}</View>}
        </View>
        <H1 {...(isLow ? typographyStyles.title2Emphasized : typographyStyles.lTitleEmphasized)} color="$textPrimary" textAlign="center">
          {title}
        </H1>
      </View>
      <Gap height={KYC_CAPTURE_SHAPES[shape].topGap - 24} />
      <CaptureFrame ref={layout.hole} shape={shape} isReady={isReady} />
      <Gap height={isLow ? LEAST_GAP : 56} />
      {!isLow && <View style={{ alignItems: 'center' }}>{torch}</View>}
      <View style={{ flexGrow: 1 }} />
      <ScreenFooter>
        <View style={{ paddingTop: isLow ? 0 : LEAST_GAP, paddingHorizontal: 24, gap: isLow ? LEAST_GAP : 20 }}>
          <Guidance hint={hint}>{problem ?? guidance()}</Guidance>
          <CaptureControls
            isBusy={shots.isBusy}
            onTake={shots.take}
            onPickPicture={allowGallery ? pickPicture : undefined}
            onPickPdf={allowPdf ? pickPdf : undefined}
          />
        </View>
      </ScreenFooter>
    </View>
  )
}

const LEAST_GAP = 12

/** As high as the hint from the start: the frame must not move while somebody aims at it. */
function Guidance({ hint, children }: { hint: string; children: string }) {
  const isLow = useLowWindow()
  const style = isLow ? typographyStyles.footnoteRegular : typographyStyles.subheadlineRegular
  return (
    <View style={{ minHeight: 2 * style.lineHeight, marginHorizontal: isLow ? -16 : 0 }}>
      <Text {...style} textAlign="center" opacity={0} aria-hidden>
        {hint}
      </Text>
      <View style={{ position: 'absolute', bottom: 0, left: 0, right: 0 }}>
        <Text {...style} color="$textSecondary" textAlign="center" aria-live="polite">
          {children}
        </Text>
      </View>
    </View>
  )
}

/** Gives way long before the frame does. */
const Gap = ({ height }: { height: number }) => <View style={{ height, minHeight: LEAST_GAP, flexShrink: 1000 }} />
