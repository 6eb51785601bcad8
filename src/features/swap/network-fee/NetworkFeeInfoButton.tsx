import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { InfoIcon } from '@/icons'
import { AlertModal, TapArea } from '@/ui'
import { colors } from '@/ui/tokens'

const WIDER_THAN_IT_LOOKS = { padding: 10, margin: -10 }

/** Explains a fee to whoever asks. */
export function NetworkFeeInfoButton({ body, size = 16 }: { body: string; size?: number }) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const heading = t('send.paymentDetails.networkFee')
  return (
    <>
      <TapArea accessibilityLabel={heading} style={WIDER_THAN_IT_LOOKS} onPress={() => setIsOpen(true)}>
        <InfoIcon size={size} color={colors.text.tertiary} />
      </TapArea>
      <AlertModal
        open={isOpen}
        onOpenChange={setIsOpen}
        tone="info"
        heading={heading}
        body={body}
        primary={{ label: t('swap.networkFeeInfo.okay'), onPress: () => setIsOpen(false) }}
      />
    </>
  )
}
