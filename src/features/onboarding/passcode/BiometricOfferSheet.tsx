/*
 * Asks whether a face or a finger may stand in for the passcode. The parent owns the offer: a
 * non-null one opens the sheet, and the answer goes back through onAnswer, while isBusy blocks or
 * marks the buttons.
 */
import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { FaceScanIcon, FingerprintIcon } from '@/icons'
import { AlertModal, SHEET_ICON_INNER_SIZE, SheetIconBadge } from '@/ui'
import { useLastGiven } from '@/ui/hooks'
import { colors } from '@/ui/tokens'
import type { BiometricOffer } from './use-passcode-setting'

type BiometricOfferSheetProps = {
  offer: BiometricOffer | null
  isBusy: boolean
  onAnswer: (choice: 'enabled' | 'skipped') => void
}

export function BiometricOfferSheet({ offer, isBusy, onAnswer }: BiometricOfferSheetProps) {
  const { t } = useTranslation()
  // The texts and the icon follow this value and not offer, which is null whenever the sheet is
  // closed.
  const shown = useLastGiven(offer)
  // Remembers which button was pressed. isBusy alone does not tell, and without this the enable
  // button would also spin while a skip is being saved.
  const [wantsIt, setWantsIt] = useState(false)
  const answer = (choice: 'enabled' | 'skipped') => () => {
    setWantsIt(choice === 'enabled')
    onAnswer(choice)
  }
  // Anything but a face, even no offer yet, gets the fingerprint icon and label.
  const isFace = shown?.kind === 'face'
  const Icon = isFace ? FaceScanIcon : FingerprintIcon
  return (
    <AlertModal
      open={offer !== null}
      onOpenChange={(open) => !open && onAnswer('skipped')}
      dismissible={false}
      icon={
        <SheetIconBadge backgroundColor={colors.accent.green} inset insetOpacity={0.46}>
          <Icon size={SHEET_ICON_INNER_SIZE} color={colors.text.primary} />
        </SheetIconBadge>
      }
      heading={t('biometric.title')}
      body={t(shown?.hasFailed ? 'biometric.failed' : 'biometric.subtitle')}
      primary={{ label: t(isFace ? 'biometric.enableFaceId' : 'biometric.enableFingerprint'), loading: isBusy && wantsIt, onPress: answer('enabled') }}
      secondary={{ label: t('biometric.skip'), disabled: isBusy, onPress: answer('skipped') }}
    />
  )
}
