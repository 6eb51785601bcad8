import { useState } from 'react'
import { uploadKycDocument, type KycDocument } from '@/api'
import { translate } from '@/i18n'
import { discardCapture } from '../../capture'
import { describeKycError } from '../../error-text'
import type { KycCapturePreview } from '../../pages'
import { sendToCheck } from '../check'
import { useDueKycStore } from '../due-store'

type Paper = Pick<KycDocument, 'type' | 'filename' | 'variant'>

type Upload = { is: 'none' } | { is: 'sending'; file: KycCapturePreview } | { is: 'sent' } | { is: 'failed'; why: string }

/** Hands in what was photographed or picked. Either way it leaves the device then. */
export function useUpload() {
  const [upload, setUpload] = useState<Upload>({ is: 'none' })
  /** `onSent` takes the place of the news that it has arrived. */
  const send = async (file: KycCapturePreview, paper: Paper, onSent = () => setUpload({ is: 'sent' })): Promise<void> => {
    setUpload({ is: 'sending', file })
    const { uri, mimeType } = file
    // The country of tax residence, whoever issued the paper.
    const issuingCountry = useDueKycStore.getState().country ?? ''
    try {
      const remember = () => paper.type === 'UTILITY_BILL' && useDueKycStore.getState().set({ hasBill: true })
      await sendToCheck(() => uploadKycDocument({ uri, mimeType, issuingCountry, ...paper }), remember)
      onSent()
    } catch (error) {
      setUpload({ is: 'failed', why: describeKycError(error, translate('kyc.common.submitError')) })
    } finally {
      discardCapture(uri)
    }
  }
  return { upload, send, forget: () => setUpload({ is: 'none' }) }
}
