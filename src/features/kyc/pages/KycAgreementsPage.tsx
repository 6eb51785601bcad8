import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { DocIcon } from '@/icons'
import { Button, TouchShield } from '@/ui'
import { KYC_HERO_GLYPH_SIZE, KycFlowLayout, KycHero } from '../frame'

type KycAgreementsPageProps = {
  onBack: () => void
  onContinueLater?: () => void
  error: string | null
  onErrorDismiss: () => void
  /** All are ticked. */
  isComplete: boolean
  /** Undefined while there is nothing to tick. */
  onTickAll?: () => void
  isAccepting: boolean
  onAccept: () => void
  /** The rows. */
  children: ReactNode
}

/** Documents that people accept before they go on. */
export function KycAgreementsPage({ isComplete, onTickAll, isAccepting, onAccept, children, ...frame }: KycAgreementsPageProps) {
  const { t } = useTranslation()
  const footer = (
    <View style={{ gap: 12 }}>
      {!isComplete && (
        <Button fullWidth variant="secondary" disabled={!onTickAll} onPress={onTickAll}>
          {t('kyc.agreements.approveAll')}
        </Button>
      )}
      <Button fullWidth disabled={!isComplete} loading={isAccepting} onPress={onAccept}>
        {t('kyc.common.continue')}
      </Button>
    </View>
  )
  return (
    <KycFlowLayout {...frame} footer={footer}>
      <View style={{ gap: 28 }}>
        <KycHero icon={<DocIcon size={KYC_HERO_GLYPH_SIZE} />} title={t('kyc.agreements.title')} subtitle={t('kyc.agreements.subtitle')} />
        <View style={{ gap: 12 }}>
          {children}
          {/* A row comes to lie where the button was that ticks all. */}
          <TouchShield since={isComplete ? 'complete' : null} />
        </View>
      </View>
    </KycFlowLayout>
  )
}
