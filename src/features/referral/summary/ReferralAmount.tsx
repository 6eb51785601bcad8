/*
 * Shows the amount that can be claimed under its caption, or a skeleton while the amount is null.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Skeleton, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

/** The head of the pages about claiming. Without an amount it is not known. */
export function ReferralAmount({ amount }: { amount: string | null }) {
  const { t } = useTranslation()
  // The skeleton sits in a box as high as the amount's line of text, so what lies below does not
  // move when the amount arrives. A long amount stays on one line by shrinking, down to half its
  // size.
  return (
    <View style={{ alignItems: 'center', gap: 4 }}>
      <Text {...typographyStyles.subheadlineMedium} color="$textSecondary" textAlign="center">
        {t('referral.partner.availableToClaim')}
      </Text>
      {amount === null ? (
        <View style={{ height: typographyStyles.xlTitleEmphasized.lineHeight, justifyContent: 'center' }}>
          <Skeleton width={160} height={36} radius={12} />
        </View>
      ) : (
        <Text {...typographyStyles.xlTitleEmphasized} color="$textPrimary" textAlign="center" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5}>
          {amount}
        </Text>
      )}
    </View>
  )
}
