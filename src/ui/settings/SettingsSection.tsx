/*
 * Stacks a small heading above a full-width rounded card that holds whatever it is given. The card
 * can also stand alone, and `elevated` changes nothing but its fill.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '../Text'
import { colors } from '../tokens/palette'
import { typographyStyles } from '../tokens/text-styles'

/** `elevated` is for cards that stand on a sheet. */
export const SettingsSectionCard = ({ elevated = false, children }: { elevated?: boolean; children: ReactNode }) => (
  <View style={{ width: '100%', padding: 4, borderRadius: 24, backgroundColor: elevated ? colors.surface.pressed : colors.surface.secondary }}>{children}</View>
)

export const SettingsSectionLabel = ({ title }: { title: string }) => (
  <Text {...typographyStyles.footnoteEmphasized} color="$textTertiary">
    {title}
  </Text>
)

/**
 * Left out, `elevated` reaches the card as undefined, so the card's own default of false applies.
 */
export const SettingsSection = ({ title, elevated, children }: { title: string; elevated?: boolean; children: ReactNode }) => (
  <View style={{ width: '100%', gap: 16 }}>
    <SettingsSectionLabel title={title} />
    <SettingsSectionCard elevated={elevated}>{children}</SettingsSectionCard>
  </View>
)
