/*
 * Draws the card agreements as rows to tick and lets the person go on once they are complete.
 * `useAgreements` holds the documents, the ticks, the errors and the accepting, and is handed
 * `onContinue`. The screen picks what to show for that state and passes each press back to the
 * hook.
 */
import { View } from 'react-native'
import type { CardAgreements } from '@/api'
import { useTranslation } from '@/i18n'
import { DocIcon } from '@/icons'
import { Button, Skeleton, TextLink } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { AgreementRow, KYC_HERO_GLYPH_SIZE, KycFlowLayout, KycHero, Unread } from '../frame'
import { labelPieces } from './label-pieces'
import { useAgreements } from './use-agreements'

type KycAgreementsScreenProps = { onBack: () => void; onContinueLater?: () => void; onContinue: () => void }

export function KycAgreementsScreen({ onBack, onContinueLater, onContinue }: KycAgreementsScreenProps) {
  const { t } = useTranslation()
  const agreements = useAgreements(onContinue)
  const { documents, isComplete } = agreements
  // Approving all goes away once everything is ticked, and is disabled while the list is unread or
  // empty. The other button calls `accept`, not `onContinue`, so moving on is left to the hook.
  const footer = (
    <View style={{ gap: 12 }}>
      {!isComplete && (
        <Button fullWidth variant="secondary" disabled={!documents?.length} onPress={agreements.tickAll}>
          {t('kyc.agreements.approveAll')}
        </Button>
      )}
      <Button fullWidth disabled={!isComplete} loading={agreements.isAccepting} onPress={agreements.accept}>
        {t('kyc.common.continue')}
      </Button>
    </View>
  )
  // The list shows rows once there are documents, three placeholders while the first answer is
  // awaited, and a retry when reading failed. Code and version together make the key, so a new
  // version of a document gets a new row.
  return (
    <KycFlowLayout onBack={onBack} onContinueLater={onContinueLater} footer={footer} error={agreements.problem} onErrorDismiss={agreements.dismissProblem}>
      <View style={{ gap: 28 }}>
        <KycHero icon={<DocIcon size={KYC_HERO_GLYPH_SIZE} />} title={t('kyc.agreements.title')} subtitle={t('kyc.agreements.subtitle')} />
        <View style={{ gap: 12 }}>
          {documents?.map((document) => (
            <AgreementRow
              key={`${document.code} ${document.version}`}
              label={<DocumentLabel {...document} />}
              checked={agreements.isTicked(document)}
              onToggle={() => agreements.toggle(document)}
            />
          ))}
          {!documents && !agreements.isUnread && [0, 1, 2].map((row) => <Skeleton key={row} height={54} radius={20} />)}
          {agreements.isUnread && <Unread loading={agreements.isReading} onRetry={agreements.read} />}
        </View>
      </View>
    </KycFlowLayout>
  )
}

/**
 * Strings stay plain text and the other pieces become links. The place in the label is enough as a
 * key, since pieces have no state and keep their order.
 */
const DocumentLabel = ({ label, links }: Pick<CardAgreements['documents'][number], 'label' | 'links'>) =>
  labelPieces(label, links).map((piece, place) =>
    typeof piece === 'string' ? (
      piece
    ) : (
      <TextLink key={place} address={piece.url} look={typographyStyles.subheadlineRegular} color="$textPrimary">
        {piece.label}
      </TextLink>
    ),
  )
