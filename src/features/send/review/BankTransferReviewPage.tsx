/*
 * Lays out a bank transfer for a last look before it goes on: the payee, the account details, the
 * amounts with their fees, then purpose and arrival. It keeps no state and requests nothing; the
 * data comes in as props, and both ways out are callbacks. The amounts are formatted once, and the
 * text of what the receiver gets serves twice, as a row and as the condition for the button.
 */
import { StyleSheet, View } from 'react-native'
import { RecipientIcon, type BankAccountRecipient } from '@/features/recipients'
import { bankDetailLabels, getBankAccountHeaderTitle, getBankCountryLabel, getBankReviewDetailRows } from '@/features/recipients/bank'
import { useTranslation } from '@/i18n'
import { Button, DetailsStatGroup, DetailsStatRow, Problem, Text } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { formatBankTransfer, type BankTransferReview } from './bank-transfer'

type BankTransferReviewPageProps = {
  recipient: BankAccountRecipient
  /**
   * The amounts go through formatBankTransfer, while `purpose` and `estimatedArrival` are shown as
   * they are.
   */
  review: BankTransferReview
  /** Its price is shown, not taken. */
  isOld?: boolean
  /** Why there is no price. */
  problem?: string
  onBack: () => void
  onContinue: () => void
}

/**
 * `isOld` and `problem` act separately. An old price keeps its figures on screen while the button
 * shows that it is loading. A problem adds its text above the button but does not disable it; only
 * a missing `receiverGets` does.
 */
export function BankTransferReviewPage({ recipient, review, isOld = false, problem, onBack, onContinue }: BankTransferReviewPageProps) {
  const { t } = useTranslation()
  const { youSend, fees, fxFee, receiverGets } = formatBankTransfer(review)
  return (
    <AppScreenShell
      title={t('send.review.title')}
      onBack={onBack}
      footer={
        <>
          {problem && (
            <View style={styles.problem}>
              <Problem text={problem} />
            </View>
          )}
          {/* Nobody sends money before it is known what arrives. */}
          <Button fullWidth disabled={!receiverGets} loading={isOld} onPress={onContinue}>
            {t('send.review.continue')}
          </Button>
        </>
      }
    >
      <View style={styles.content}>
        <Payee recipient={recipient} />
        <Details areWords rows={getBankReviewDetailRows(recipient, bankDetailLabels(t))} />
        <Details
          rows={[
            { label: t('send.review.youSend'), value: youSend },
            { label: t('send.review.fees'), value: fees },
            { label: t('send.review.fxFee'), value: fxFee },
            { label: t('send.review.receiverGets'), value: receiverGets },
          ]}
        />
        <Details
          areWords
          rows={[
            { label: t('send.review.purpose'), value: review.purpose },
            { label: t('send.review.estimatedArrival'), value: review.estimatedArrival },
          ]}
        />
      </View>
    </AppScreenShell>
  )
}

function Payee({ recipient }: { recipient: BankAccountRecipient }) {
  // The language itself is needed, not a translated text, because the label of the country is made
  // for it.
  const { i18n } = useTranslation()
  return (
    <View style={styles.payee}>
      <RecipientIcon recipient={recipient} size={56} />
      <View>
        <Text {...typographyStyles.headlineRegular} color="$textPrimary" textAlign="center" numberOfLines={2}>
          {getBankAccountHeaderTitle(recipient)}
        </Text>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
          {getBankCountryLabel(recipient, i18n.language)}
        </Text>
      </View>
    </View>
  )
}

/** What is not known has no row. */
const Details = ({ rows, areWords = false }: { rows: { label: string; value?: string }[]; areWords?: boolean }) => (
  <DetailsStatGroup>{rows.map(({ label, value }) => value && <DetailsStatRow key={label} label={label} value={value} wraps={areWords} />)}</DetailsStatGroup>
)

/**
 * Set after the components are defined, which works because they read it only when they render.
 * The space around a problem belongs to its wrapper, so none is left when there is no problem.
 */
const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: spacingTokens.screenPadding },
  problem: { paddingTop: 12, paddingBottom: 16 },
  payee: { alignItems: 'center', gap: 12, paddingVertical: 8 },
})
