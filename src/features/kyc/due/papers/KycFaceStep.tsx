/*
 * Takes the selfie, uploads it and then completes the check. `phase` decides first, and only in
 * `scan` does the state of `upload` choose the page. Once the selfie has arrived, its success page
 * calls `complete`, which moves `phase` through `completing` to `done` or `incomplete`. A failed
 * upload goes back to the camera, while a failed completion repeats only the completion, so the
 * selfie is not sent twice.
 */
import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { FlashIcon, ScanIcon, UserIcon } from '@/icons'
import { KycCameraDeniedScreen } from '../../capture'
import { describeKycError } from '../../error-text'
import { benefitsOf } from '../../frame'
import { KycErrorScreen, KycProcessingScreen } from '../../pages'
import { completeCheck } from '../check'
import { useBackWithin } from '../use-back-within'
import { CameraQuestion } from './CameraQuestion'
import { CameraPage } from './CameraPage'
import { SuccessPage } from './SuccessPage'
import { useUpload } from './use-upload'

const HINTS = { lighting: FlashIcon, clear: UserIcon, centered: ScanIcon }

/**
 * Only `incomplete` carries a text, so the error page cannot be drawn without its reason.
 */
type Phase = { is: 'permission' | 'denied' | 'scan' | 'completing' | 'done' } | { is: 'incomplete'; why: string }

type KycFaceStepProps = { onBack: () => void; onContinue: () => void; onExit: () => void }

/** The face, and then the end: all that was handed in goes to be looked at. */
export function KycFaceStep({ onBack, onContinue, onExit }: KycFaceStepProps) {
  const { t } = useTranslation()
  const [phase, setPhase] = useState<Phase>({ is: 'permission' })
  const { upload, send, forget } = useUpload()
  // The phase changes before the request, which takes the selfie's success page off the screen.
  // `upload` stays `sent` all the while, without effect until the phase is `scan` again.
  const complete = async () => {
    setPhase({ is: 'completing' })
    try {
      await completeCheck()
      setPhase({ is: 'done' })
    } catch (error) {
      setPhase({ is: 'incomplete', why: describeKycError(error, t('kycDue.complete.errorFallback')) })
    }
  }

  // Whoever left now would find steps that take nothing any more.
  const stay = () => {}
  // An empty function is not the same as null here: it takes the press and does nothing, whereas
  // null leaves Back without a rule from this step.
  useBackWithin(phase.is === 'completing' || phase.is === 'done' ? stay : null)

  switch (phase.is) {
    case 'permission':
      // Any answer but `granted` arrives here as false, so a permission that could be asked for
      // again also leads to the refused page.
      return <CameraQuestion title={t('kyc.face.title')} onAnswer={(isGranted) => setPhase({ is: isGranted ? 'scan' : 'denied' })} />
    case 'denied':
      return <KycCameraDeniedScreen onBack={onBack} onLater={onExit} />
    case 'completing':
      return <KycProcessingScreen title={t('kycDue.complete.title')} subtitle={t('kycDue.complete.subtitle')} />
    // No `onReturn` is given, so coming back to this page starts nothing anew, unlike the success
    // page of a document.
    case 'done':
      return <SuccessPage title={t('kycDue.complete.successTitle')} subtitle={t('kycDue.complete.successSubtitle')} onOver={onContinue} />
    case 'incomplete':
      return <KycErrorScreen title={t('kycDue.complete.errorTitle')} message={phase.why} hints={[]} onRetry={() => void complete()} onLater={onExit} />
  }
  switch (upload.is) {
    case 'sending':
      return <KycProcessingScreen title={t('kyc.face.processingTitle')} subtitle={t('kyc.face.processingSubtitle')} preview={upload.file} />
    // The arrival of the selfie does not end the check; `complete` runs when this page is over.
    case 'sent':
      return <SuccessPage title={t('kyc.face.successTitle')} subtitle={t('kyc.face.successSubtitle')} onOver={() => void complete()} />
    // `forget` clears the upload and leaves the phase at `scan`, so the camera opens again without
    // another permission question.
    case 'failed':
      return (
        <KycErrorScreen
          title={t('kyc.face.errorTitle')}
          message={upload.why}
          hints={benefitsOf(HINTS, (id, part) => t(`kyc.face.hints.${id}.${part}`), 24)}
          onRetry={forget}
        />
      )
    // `mirrored` travels with the file for the preview; `send` takes only the address and the type
    // from it for the upload.
    case 'none':
      return (
        <CameraPage
          shape="face"
          allowGallery={false}
          allowPdf={false}
          title={t('kyc.face.title')}
          hint={t('kyc.face.hint')}
          onBack={onBack}
          onCapture={(uri, mimeType) => void send({ uri, mimeType, mirrored: true }, { type: 'SELFIE', filename: 'selfie.jpg' })}
        />
      )
  }
}
