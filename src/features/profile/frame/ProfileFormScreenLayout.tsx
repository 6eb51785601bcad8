/*
 * Gives profile forms their page: a shell that does not scroll, with the way back and the footer,
 * around a scroll view for the fields, all of it making room for the keyboard. The frame also
 * works alone, and the full layout adds an icon header and a success sheet. The caller keeps the
 * sheet's open state.
 */
import type { ReactNode } from 'react'
import { useSharedValue } from 'react-native-reanimated'
import { FormScrollView, KeyboardAvoidingView } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { spacingTokens } from '@/ui/tokens'
import { ProfileIconHeader, type ProfileIconHeaderProps } from './ProfileIconHeader'
import { ProfileSuccessSheet } from './ProfileSuccessSheet'

type ProfileFormFrameProps = {
  onBack: () => void
  /** Stands above the keyboard. */
  footer?: ReactNode
  /**
   * Buttons among these react to the first tap while the keyboard is open, because the scroll view
   * lets its children handle taps.
   */
  children: ReactNode
}

/** Stands still, except on phones so small that keyboard and form have no room together. */
export function ProfileFormFrame({ onBack, footer, children }: ProfileFormFrameProps) {
  const scrollY = useSharedValue(0)
  return (
    <KeyboardAvoidingView style={{ flex: 1 }}>
      <AppScreenShell scrollable={false} onBack={onBack} footer={footer}>
        <FormScrollView
          scrollY={scrollY}
          obscuredBottom={16}
          keyboardShouldPersistTaps="handled"
          alwaysBounceVertical={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingHorizontal: spacingTokens.screenPadding, paddingVertical: 16, gap: 32 }}
        >
          {children}
        </FormScrollView>
      </AppScreenShell>
    </KeyboardAvoidingView>
  )
}

/**
 * Props not picked out by name below go on to `ProfileIconHeader`, so a new one for frame or sheet
 * has to be picked out too.
 */
type ProfileFormScreenLayoutProps = ProfileFormFrameProps &
  ProfileIconHeaderProps & {
    successOpen: boolean
    onSuccessOpenChange: (open: boolean) => void
    successBody: string
    onSuccessDismiss: () => void
  }

/** A page with one form, which a success ends. */
export const ProfileFormScreenLayout = ({
  onBack,
  footer,
  successOpen,
  onSuccessOpenChange,
  successBody,
  onSuccessDismiss,
  children,
  ...header
}: ProfileFormScreenLayoutProps) => (
  <>
    <ProfileFormFrame onBack={onBack} footer={footer}>
      <ProfileIconHeader {...header} />
      {children}
    </ProfileFormFrame>
    <ProfileSuccessSheet open={successOpen} onOpenChange={onSuccessOpenChange} body={successBody} onDismiss={onSuccessDismiss} />
  </>
)
