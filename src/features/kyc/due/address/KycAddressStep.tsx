/*
 * Runs the address step as several pages within one screen. `page` says which is shown, and once
 * it is 'capture', the state of the upload chooses between camera, processing, success and
 * failure. The mode decides the way in: 'poa' begins with the camera permission, 'choice' with the
 * two options. The typed form and a sent document both end in `onContinue`.
 */
import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { DocIcon, IdentityIcon, ScanIcon } from '@/icons'
import { KycCameraDeniedScreen } from '../../capture'
import { benefitsOf } from '../../frame'
import { KycErrorScreen, KycProcessingScreen } from '../../pages'
import { useDueKycStore } from '../due-store'
import { CameraQuestion, CameraPage, SuccessPage, useUpload } from '../papers'
import { useBackWithin } from '../use-back-within'
import { KycAddressChoiceScreen } from './KycAddressChoiceScreen'
import { KycAddressFormScreen } from './KycAddressFormScreen'
import { getKycAddressMode } from './mode'

const HINTS = { recent: DocIcon, name: IdentityIcon, full: ScanIcon }

type Page = 'choose' | 'form' | 'permission' | 'denied' | 'capture'

/** Where people live: typed, or proved by a document. */
export function KycAddressStep({ onBack, onContinue }: { onBack: () => void; onContinue: () => void }) {
  const { t } = useTranslation()
  // A typed address that was taken keeps the choice open. The requirements that are left may then
  // have no option for typing, which alone would turn the mode to 'poa' and take away the way to
  // change it.
  const mode = useDueKycStore(({ country, requirements, hasTypedAddress }) => (hasTypedAddress ? 'choice' : getKycAddressMode(country, requirements)))
  // The mode sets only the first page. If it changes later, the page stays, while `leavePaper`
  // follows the new mode.
  const [page, setPage] = useState<Page>(mode === 'poa' ? 'permission' : 'choose')
  const { upload, send, forget } = useUpload()
  const chooseAnew = () => setPage('choose')
  const choosePaper = () => setPage('permission')
  // With 'poa' there is no page of options to return to, so leaving the camera leaves the step.
  const leavePaper = mode === 'poa' ? onBack : chooseAnew
  // Capture counts only while nothing has been picked. Once an upload is sending, sent or failed,
  // `useBackWithin` gets null.
  const isOnPaper = page === 'denied' || (page === 'capture' && upload.is === 'none')
  useBackWithin(page === 'form' || (isOnPaper && mode === 'choice') ? chooseAnew : null)

  switch (page) {
    case 'choose':
      return <KycAddressChoiceScreen onBack={onBack} onEnterManually={() => setPage('form')} onUploadDocument={choosePaper} />
    case 'form':
      return <KycAddressFormScreen onBack={chooseAnew} onContinue={onContinue} onUploadDocument={choosePaper} />
    case 'permission':
      return <CameraQuestion title={t('kycDue.address.poaTitle')} onAnswer={(isGranted) => setPage(isGranted ? 'capture' : 'denied')} />
    case 'denied':
      return <KycCameraDeniedScreen onBack={leavePaper} onLater={onBack} />
  }
  // Only 'capture' comes this far, as the other pages have returned above.
  switch (upload.is) {
    case 'sending':
      return <KycProcessingScreen title={t('kycDue.address.poaProcessingTitle')} subtitle={t('kycDue.address.poaProcessingSubtitle')} preview={upload.file} />
    case 'sent':
      return <SuccessPage title={t('kycDue.address.poaSuccessTitle')} subtitle={t('kycDue.address.poaSuccessSubtitle')} onOver={onContinue} onReturn={forget} />
    case 'failed':
      return (
        <KycErrorScreen
          title={t('kycDue.address.errorTitle')}
          message={upload.why}
          hints={benefitsOf(HINTS, (id, part) => t(`kycDue.address.hints.${id}.${part}`))}
          onRetry={forget}
        />
      )
    case 'none':
      return (
        <CameraPage
          shape="document"
          allowGallery
          allowPdf
          title={t('kycDue.address.poaTitle')}
          hint={t('kycDue.address.poaHint')}
          onBack={leavePaper}
          onCapture={(uri, mimeType) => void send({ uri, mimeType }, { type: 'UTILITY_BILL', filename: 'proof-of-address.jpg' })}
        />
      )
  }
}
