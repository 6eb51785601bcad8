/*
 * Lets the person pick a picture, or a PDF where allowed, on devices without a usable camera. A
 * picked file goes to `review`, which brings up the review page; from there `use` hands it to
 * `onCapture` and `retake` leads back here. `allowGallery` is not read, since picking is the only
 * way forward on this page.
 */
import { ScrollView } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button } from '@/ui'
import { CapturePage, CaptureTexts } from './CapturePage'
import type { KycCameraCaptureProps } from './capture-props'
import { useCapturedFile } from './captured-file'
import { KycCaptureReviewScreen } from './KycCaptureReviewScreen'
import { usePickers } from './use-pickers'

/** Stands in for the camera where there is none. */
export function KycCaptureUploadScreen({ title, hint, allowPdf, onBack, onContinueLater, onCapture }: KycCameraCaptureProps) {
  const { t } = useTranslation()
  const { file, review, use, retake } = useCapturedFile(onCapture)
  const { pickPicture, pickPdf } = usePickers(review)
  // Comes after the hooks, whose order must not depend on the file. Nothing is mirrored, as there
  // was no preview to match.
  if (file) return <KycCaptureReviewScreen file={file} onUse={use} onRetake={retake} onContinueLater={onContinueLater} />
  return (
    <CapturePage
      onBack={onBack}
      onContinueLater={onContinueLater}
      footer={
        <>
          <Button fullWidth onPress={pickPicture}>
            {t('kyc.capture.uploadPhoto')}
          </Button>
          {allowPdf && (
            <Button fullWidth variant="secondary" onPress={pickPdf}>
              {t('kyc.capture.uploadPdf')}
            </Button>
          )}
        </>
      }
    >
      <ScrollView
        alwaysBounceVertical={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', paddingVertical: 16 }}
      >
        <CaptureTexts title={title} hints={[hint, t('kyc.capture.uploadOnlyHint')]} />
      </ScrollView>
    </CapturePage>
  )
}
