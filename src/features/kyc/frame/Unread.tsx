import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, Text } from '@/ui'
import { spacingTokens, typographyStyles } from '@/ui/tokens'

type UnreadProps = {
  text?: string
  /** It is being read again. */
  loading?: boolean
  onRetry: () => void
  /** Offers the provider's page instead. */
  onOpenHosted?: () => void
}

/** Stands in place of what could not be read. */
export function Unread({ text, loading, onRetry, onOpenHosted }: UnreadProps) {
  const { t } = useTranslation()
  return (
    <View style={{ flexGrow: 1, justifyContent: 'center', gap: 16, paddingHorizontal: spacingTokens.screenPadding }}>
      {text ? (
        <Text {...typographyStyles.bodyRegular} color="$textSecondary" textAlign="center">
          {text}
        </Text>
      ) : null}
      <View style={{ alignSelf: 'center', minWidth: 200, gap: 12 }}>
        <Button fullWidth loading={loading} onPress={onRetry}>
          {t('profile.kyc.retryCta')}
        </Button>
        {onOpenHosted && (
          <Button fullWidth variant="secondary" onPress={onOpenHosted}>
            {t('profile.kyc.hostedCta')}
          </Button>
        )}
      </View>
    </View>
  )
}
