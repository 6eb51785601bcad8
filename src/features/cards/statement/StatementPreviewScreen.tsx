/*
 * Loads the statement of a period and offers its saved file for sharing. The query has the same
 * key as the load in CardStatementScreen, so a month loaded there appears without another
 * download, and a period not yet loaded is downloaded here. The body shows a spinner while
 * pending, then a line of text if there is a file, or an error toast if there is none.
 */
import { useMutation, useQuery } from '@tanstack/react-query'
import { ActivityIndicator, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { logWarning } from '@/platform/log'
import { Button, Text, Toast, toast } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { colors, typographyStyles } from '@/ui/tokens'
import { shareStatement, statementQueryOptions } from './statement-file'
import type { StatementPeriod } from './statement-period'

/** Hands the statement to the system, which has ways to read, keep and send it. */
export function StatementPreviewScreen({ period, onBack }: { period: StatementPeriod; onBack: () => void }) {
  const { t } = useTranslation()
  // The data is the saved file's address, not its contents. The options turn retries off, so one
  // failed download ends the pending state and brings up the toast.
  const { data: file, isPending } = useQuery(statementQueryOptions(period))
  // The address is passed in as it was loaded; shareStatement checks that the file still exists
  // and fetches it again if not.
  const { mutate: share, isPending: isSharing } = useMutation({
    mutationFn: (saved: string) => shareStatement(period, saved, t('cards.statement.title')),
    onError: (error) => logWarning('card statement share failed', error),
  })
  // Without a file there is nothing to share, matching the disabled button. The toast is tied to
  // this call and is skipped once the screen has unmounted, while the log above is still written.
  const shareIt = () => {
    if (file) share(file, { onError: () => void toast.show(t('cards.statement.shareFailed'), { tone: 'error', restart: true }) })
  }
  return (
    <AppScreenShell
      scrollable={false}
      onBack={onBack}
      footer={
        <Button fullWidth disabled={!file} loading={isSharing} onPress={shareIt}>
          {t('cards.statement.share')}
        </Button>
      }
    >
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 48 }}>
        {isPending && <ActivityIndicator color={colors.text.secondary} />}
        {file ? (
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
            {t('cards.statement.previewUnavailable')}
          </Text>
        ) : null}
      </View>
      <Toast tone="error" message={t('cards.statement.loadFailed')} visible={!file && !isPending} />
    </AppScreenShell>
  )
}
