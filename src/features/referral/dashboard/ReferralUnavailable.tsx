/*
 * Fills the page when there is no referral record to show. The retry button appears only if the
 * caller passes onRetry, and shows itself as loading while isRetrying is true.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, EmptyState } from '@/ui'
import { spacingTokens } from '@/ui/tokens'
import { GiftTile } from './GiftTile'

/**
 * ReferralScreen leaves onRetry out unless a load has failed, so the page can also stand without a
 * button.
 */
export function ReferralUnavailable({ onRetry, isRetrying }: { onRetry?: () => void; isRetrying: boolean }) {
  const { t } = useTranslation()
  return (
    <View style={{ padding: spacingTokens.screenPadding }}>
      <EmptyState
        pt={48}
        icon={<GiftTile />}
        title={t('referral.partner.error.title')}
        description={t('referral.partner.error.description')}
        action={
          onRetry && (
            <Button fullWidth variant="secondary" loading={isRetrying} onPress={onRetry}>
              {t('referral.partner.error.retry')}
            </Button>
          )
        }
      />
    </View>
  )
}
