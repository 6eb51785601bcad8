import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { DocIcon } from '@/icons'
import { Text } from '@/ui'
import { IconTile, SettingsRow, SettingsSectionCard } from '@/ui/settings'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { ProfileScreenLayout } from '../frame'

/** Names the documents only; nothing leads here yet. */
export function ProfileStatementsScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  return (
    <ProfileScreenLayout onBack={onBack} title={t('profile.statements.title')}>
      <View style={{ padding: spacingTokens.screenPadding, gap: spacingTokens.sectionGap }}>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
          {t('profile.statements.subtitle')}
        </Text>
        <SettingsSectionCard>
          {(['monthly', 'annual'] as const).map((id) => (
            <SettingsRow
              key={id}
              icon={
                <IconTile backgroundColor={colors.accent.green}>
                  <DocIcon size={20} />
                </IconTile>
              }
              title={t(`profile.statements.items.${id}.title`)}
              subtitle={t(`profile.statements.items.${id}.subtitle`)}
            />
          ))}
        </SettingsSectionCard>
      </View>
    </ProfileScreenLayout>
  )
}
