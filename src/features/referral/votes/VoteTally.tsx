/*
 * Shows how far a vote has come: the approvals collected against the number needed, and beside
 * them the rejections, which appear once there is at least one.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CheckIcon } from '@/icons'
import { Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

type VoteTallyProps = { approvals: number; rejections: number; requiredApprovals: number }

export function VoteTally({ approvals, rejections, requiredApprovals }: VoteTallyProps) {
  const { t } = useTranslation()
  // Reaching the number is enough: 2 of 2 turns green with a check, 1 of 2 does not, and
  // rejections play no part. A threshold of 0 is reached at once.
  const isReached = approvals >= requiredApprovals
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 }}>
      {isReached && <CheckIcon size={16} color={colors.accent.green} />}
      <Text {...typographyStyles.footnoteMedium} color={isReached ? '$accentGreen' : '$textTertiary'}>
        {t('referral.admin.approvals', { collected: approvals, threshold: requiredApprovals })}
      </Text>
      {rejections > 0 && (
        <Text {...typographyStyles.footnoteMedium} color="$accentRed">
          {t('referral.admin.rejections', { count: rejections })}
        </Text>
      )}
    </View>
  )
}
