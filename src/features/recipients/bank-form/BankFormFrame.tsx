/*
 * Gives the bank forms one common page, with a padded column of fields and the submit button in
 * the footer. That button gets no handler here, so the frame has to stand inside a `Form`.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { KeyboardAvoidingView } from '@/ui'
import { SubmitButton } from '@/ui/form'
import { AppScreenShell } from '@/ui/layout'

type BankFormFrameProps = { title: string; onBack: () => void; submitLabel: string; children: ReactNode }

export const BankFormFrame = ({ title, onBack, submitLabel, children }: BankFormFrameProps) => (
  <KeyboardAvoidingView style={{ flex: 1 }}>
    <AppScreenShell title={title} onBack={onBack} footer={<SubmitButton>{submitLabel}</SubmitButton>}>
      <View style={{ padding: 16, paddingBottom: 0, gap: 16 }}>{children}</View>
    </AppScreenShell>
  </KeyboardAvoidingView>
)
