/*
 * Wraps a page's content in the app's shell, with the icon header first and the children below it,
 * inside shared padding and spacing. Only the back handler and the footer go to the shell; the
 * other props reach the header untouched.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AppScreenShell } from '@/ui/layout'
import { spacingTokens } from '@/ui/tokens'
import { ProfileIconHeader, type ProfileIconHeaderProps } from './ProfileIconHeader'

/**
 * The footer is handed to the shell, so it sits outside the padded content.
 */
type ProfileTopicScreenProps = ProfileIconHeaderProps & { onBack: () => void; footer?: ReactNode; children: ReactNode }

/** A page that scrolls, with its subject at its head. */
export const ProfileTopicScreen = ({ onBack, footer, children, ...header }: ProfileTopicScreenProps) => (
  <AppScreenShell onBack={onBack} footer={footer}>
    <View style={{ padding: spacingTokens.screenPadding, gap: spacingTokens.blockGap }}>
      <ProfileIconHeader {...header} />
      {children}
    </View>
  </AppScreenShell>
)
