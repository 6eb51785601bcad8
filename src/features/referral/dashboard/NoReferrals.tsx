/*
 * Fills the place of the claimable amount while a partner has no referred users: the gift tile
 * above a centred title and subtitle, with no props, since the dashboard decides when it is shown.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { GiftTile } from './GiftTile'

export function NoReferrals() {
  const { t } = useTranslation()
  return (
    <View style={{ alignItems: 'center', gap: 12 }}>
      <GiftTile />
      <View style={{ alignItems: 'center', gap: 4 }}>
        <Text {...typographyStyles.title3Emphasized} color="$textPrimary" textAlign="center">
          {t('referral.partner.empty.title')}
        </Text>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
          {t('referral.partner.empty.subtitle')}
        </Text>
      </View>
    </View>
  )
}
