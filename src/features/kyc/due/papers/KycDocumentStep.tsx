/*
 * Takes a person from the choice of a document to the upload of its last side. `phase` holds the
 * page and, for the camera, the side by its index; `upload` tells what became of the latest photo
 * and counts only during capture. A side with another after it moves on through a callback, while
 * the last one shows the success page and then calls `onContinue`. Every turn to a side or to the
 * list forgets the upload first, so no page opens on the result of an earlier photo.
 */
import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { FlashIcon, IdentityIcon, ScanIcon } from '@/icons'
import { KycCameraDeniedScreen } from '../../capture'
import { benefitsOf } from '../../frame'
import { KycErrorScreen, KycProcessingScreen } from '../../pages'
import { askForCamera } from '../../use-camera-question'
import { useDueKycStore } from '../due-store'
import { useBackWithin } from '../use-back-within'
import { CameraPage } from './CameraPage'
import { getCaptureSides, paperOf, type KycDocumentKind } from './documents'
import { KycDocumentTypeScreen } from './KycDocumentTypeScreen'
import { SuccessPage } from './SuccessPage'
import { useUpload } from './use-upload'

const HINTS = { valid: IdentityIcon, full: ScanIcon, lighting: FlashIcon }

/**
 * `place` is an index into `getCaptureSides(kind)`: an ID card has 0 for the front and 1 for the
 * back, a passport only 0.
 */
type Phase = { is: 'type' } | { is: 'denied' } | { is: 'capture'; kind: KycDocumentKind; place: number }

/** Which document, then each of its sides, photographed and handed in. */
export function KycDocumentStep({ onBack, onContinue }: { onBack: () => void; onContinue: () => void }) {
  const { t } = useTranslation()
  const [phase, setPhase] = useState<Phase>({ is: 'type' })
  const { upload, send, forget } = useUpload()
  const chooseAnew = () => {
    forget()
    setPhase({ is: 'type' })
  }
  const turnTo = (kind: KycDocumentKind, place: number) => {
    forget()
    setPhase({ is: 'capture', kind, place })
  }
  // From the back of a card (place 1) this leads to its front (place 0), which is then
  // photographed and sent again. From place 0, or a refused camera, it leads to the list.
  const leaveCamera = () => (phase.is === 'capture' && phase.place > 0 ? turnTo(phase.kind, phase.place - 1) : chooseAnew())
  // Back is answered here only while the camera is open or refused. During an upload the rule is
  // null, so a press cannot drop the upload's state halfway.
  useBackWithin(phase.is === 'denied' || (phase.is === 'capture' && upload.is === 'none') ? leaveCamera : null)

  // The kind is stored before the camera question, so it is remembered even when the camera is
  // refused.
  const choose = async (kind: KycDocumentKind) => {
    useDueKycStore.getState().set({ documentType: kind })
    const permission = await askForCamera()
    setPhase(permission === 'granted' ? { is: 'capture', kind, place: 0 } : { is: 'denied' })
  }

  if (phase.is === 'type') return <KycDocumentTypeScreen onBack={onBack} onSelect={(kind) => void choose(kind)} />
  if (phase.is === 'denied') return <KycCameraDeniedScreen onBack={leaveCamera} onLater={onBack} />

  const { kind, place } = phase
  const sides = getCaptureSides(kind)
  // The index is in range because it starts at 0 and grows only while `hasMore` holds. For an ID
  // card, place 1 gives 2 < 2, so the back is the last side.
  const side = sides[place]!
  const hasMore = place + 1 < sides.length
  switch (upload.is) {
    case 'sending':
      return <KycProcessingScreen title={t('kyc.document.processingTitle')} subtitle={t('kyc.document.processingSubtitle')} preview={upload.file} />
    case 'sent':
      return <SuccessPage title={t('kyc.document.successTitle')} subtitle={t('kyc.document.successSubtitle')} onOver={onContinue} onReturn={chooseAnew} />
    // A retry starts from the first side, even if it was the second that failed, so the front of a
    // card is uploaded again too.
    case 'failed':
      return (
        <KycErrorScreen
          title={t('kyc.document.errorTitle')}
          message={upload.why}
          hints={benefitsOf(HINTS, (id, part) => t(`kyc.document.hints.${id}.${part}`))}
          onRetry={() => turnTo(kind, 0)}
        />
      )
    // While another side follows, the callback replaces the `sent` state, so no success page
    // appears between front and back. For the last side `undefined` lets the default of `send` set
    // it.
    case 'none':
      return (
        <CameraPage
          // Each side begins with a camera of its own.
          key={side}
          shape="document"
          allowGallery
          allowPdf={false}
          title={t(`kyc.document.sides.${side}.title`)}
          hint={t(`kyc.document.sides.${side}.hint`)}
          onBack={leaveCamera}
          onCapture={(uri, mimeType) => void send({ uri, mimeType }, paperOf(kind, side), hasMore ? () => turnTo(kind, place + 1) : undefined)}
        />
      )
  }
}
