/*
 * Shows a subtitle and two rows, for monthly and annual statements, whose texts are looked up by
 * id. It uses ProfileScreenLayout directly, so its title stands in the shell and not under an
 * icon. The rows get no onPress.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { DocIcon } from '@/icons'
import { Text } from '@/ui'
import { SettingsSectionCard } from '@/ui/settings'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { ProfileRow, ProfileScreenLayout } from '../frame'

/** Names the documents only; nothing leads here yet. */
export function ProfileStatementsScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  // The two ids are kept as literals, so a key such as profile.statements.items.monthly.title is
  // typed exactly and not as any string.
  return (
    <ProfileScreenLayout onBack={onBack} title={t('profile.statements.title')}>
      <View style={{ padding: spacingTokens.screenPadding, gap: spacingTokens.sectionGap }}>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
          {t('profile.statements.subtitle')}
        </Text>
        <SettingsSectionCard>
          {(['monthly', 'annual'] as const).map((id) => (
            <ProfileRow
              key={id}
              icon={DocIcon}
              iconBackgroundColor={colors.accent.green}
              title={t(`profile.statements.items.${id}.title`)}
              subtitle={t(`profile.statements.items.${id}.subtitle`)}
            />
          ))}
        </SettingsSectionCard>
      </View>
    </ProfileScreenLayout>
  )
}
