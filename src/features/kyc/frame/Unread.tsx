import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, Text } from '@/ui'
import { spacingTokens, typographyStyles } from '@/ui/tokens'

/** A few words in the middle of a page, above what can be done. */
export const MiddleNote = ({ text, children }: { text?: string; children: ReactNode }) => (
  <View style={{ flexGrow: 1, justifyContent: 'center', gap: 16, paddingHorizontal: spacingTokens.screenPadding }}>
    {text ? (
      <Text {...typographyStyles.bodyRegular} color="$textSecondary" textAlign="center">
        {text}
      </Text>
    ) : null}
    <View style={{ alignSelf: 'center', minWidth: 200, gap: 12 }}>{children}</View>
  </View>
)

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
    <MiddleNote text={text}>
      <Button fullWidth loading={loading} onPress={onRetry}>
        {t('profile.kyc.retryCta')}
      </Button>
      {onOpenHosted && (
        <Button fullWidth variant="secondary" onPress={onOpenHosted}>
          {t('profile.kyc.hostedCta')}
        </Button>
      )}
    </MiddleNote>
  )
}
