/*
 * Lists the documents to accept, each with a box and with links inside its label. Reading, ticking
 * and sending are left to useAgreements; this screen turns its state into rows. In the place of
 * the list stand grey rows during the first reading, or an offer to try again once that has
 * failed.
 */
import type { CardAgreements } from '@/api'
import { Skeleton, TextLink } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { AgreementRow, Unread } from '../../frame'
import { KycAgreementsPage } from '../../pages'
import { labelPieces } from './label-pieces'
import { useAgreements } from './use-agreements'

type KycAgreementsScreenProps = { onBack: () => void; onContinueLater?: () => void; onContinue: () => void }

/**
 * Only onContinue is taken out, because it must wait for the accepted request. The other handlers
 * go to the page unchanged.
 */
export function KycAgreementsScreen({ onContinue, ...frame }: KycAgreementsScreenProps) {
  const agreements = useAgreements(onContinue)
  // Null means not known yet, which is not the same as an empty list: the grey rows show for null
  // alone. Ticking all at once is offered for neither.
  const { documents } = agreements
  return (
    <KycAgreementsPage
      {...frame}
      error={agreements.problem}
      onErrorDismiss={agreements.dismissProblem}
      isComplete={agreements.isComplete}
      onTickAll={documents?.length ? agreements.tickAll : undefined}
      isAccepting={agreements.isAccepting}
      onAccept={agreements.accept}
    >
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
    </KycAgreementsPage>
  )
}

/**
 * Text pieces go back as plain strings, for which React wants no key. Links are elements and use
 * their place, which is stable as long as label and links are.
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
