/*
 * Shows the status of a movement. For most it is a single row; for a payout it is a card whose
 * header has the status and which unfolds into the steps to the bank. The steps are computed from
 * the entry on each render, and each is drawn as a coloured bar beside its time and text.
 */
import { View } from 'react-native'
import type { TransactionHistoryItem } from '@/api'
import { useTranslation } from '@/i18n'
import { formatTransactionWhen } from '@/i18n/dates'
import { DetailsStatGroup, DetailsStatRow, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { buildStatusSteps, type StatusStep } from '../bank-progress'
import { TransactionStatusValue } from '../TransactionStatusValue'
import { ExpandableCard } from './ExpandableCard'

/** A payout tells its way to the bank, everything else only how it stands. */
export function StatusSection({ entry, isPayout }: { entry: TransactionHistoryItem; isPayout: boolean }) {
  const { t } = useTranslation()
  const label = t('activity.details.status')
  // Comes after the hook, which has to run on each render whichever branch is taken.
  if (!isPayout) {
    return (
      <DetailsStatGroup>
        <DetailsStatRow label={label} value="" trailing={<TransactionStatusValue status={entry.status} />} />
      </DetailsStatGroup>
    )
  }
  const header = (
    <View style={{ gap: 4 }}>
      <Text {...typographyStyles.footnoteRegular} color="$textTertiary">
        {label}
      </Text>
      <TransactionStatusValue status={entry.status} gap={6} />
    </View>
  )
  // The creation time stands at the first step. The receipt may be missing, in which case the last
  // step of a payout under way has the general estimate.
  return (
    <ExpandableCard padded header={header}>
      <View style={{ gap: 16 }}>
        {buildStatusSteps(entry, entry.receipt, formatTransactionWhen(entry.createdAt), t).map((step) => (
          <Step key={step.key} step={step} />
        ))}
      </View>
    </ExpandableCard>
  )
}

/**
 * Only steps still ahead are dimmed; a failed one keeps the normal text colour and shows red in
 * its bar.
 */
const Step = ({ step: { when, label, state } }: { step: StatusStep }) => (
  <View style={{ flexDirection: 'row', gap: 16 }}>
    <StepBar state={state} />
    <View style={{ flex: 1 }}>
      <Text {...typographyStyles.footnoteRegular} color="$textTertiary">
        {when}
      </Text>
      <Text {...typographyStyles.subheadlineMedium} color={state === 'future' ? '$textTertiary' : '$textPrimary'}>
        {label}
      </Text>
    </View>
  </View>
)

const { green, red, orange } = colors.accent
/**
 * A current step has the same pale ground as a future one, because its colour comes from the piece
 * laid over it.
 */
const BAR_COLORS = { done: green, failed: red, future: colors.border10, current: colors.border10 }

/**
 * Half of the bar is filled for the current step, whatever the real progress. The hidden overflow
 * cuts that half to the rounded ends.
 */
const StepBar = ({ state }: { state: StatusStep['state'] }) => (
  <View style={{ width: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: BAR_COLORS[state] }}>
    {state === 'current' && <View style={{ height: '50%', backgroundColor: orange }} />}
  </View>
)
