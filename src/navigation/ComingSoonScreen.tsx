/*
 * Shows a single translated title in the middle of the screen, for tabs whose content is still to
 * come.
 */
import { StatusBar } from 'expo-status-bar'
import { View } from 'react-native'
import { useTranslation, type TextKey } from '@/i18n'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

export function ComingSoonScreen({ titleKey }: { titleKey: TextKey }) {
  const { t } = useTranslation()
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 }}>
      <StatusBar style="light" />
      <Text {...typographyStyles.title2Emphasized} color="$textPrimary">
        {t(titleKey)}
      </Text>
    </View>
  )
}

/**
 * These three differ only in their title, taken from the `home.tabs` texts that the tab bar also
 * uses for its badge.
 */
export const EarnScreen = () => <ComingSoonScreen titleKey="home.tabs.earn" />
export const InvestScreen = () => <ComingSoonScreen titleKey="home.tabs.invest" />
export const MoreScreen = () => <ComingSoonScreen titleKey="home.tabs.more" />
