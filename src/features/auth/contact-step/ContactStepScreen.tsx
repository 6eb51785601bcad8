import { StatusBar } from 'expo-status-bar'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AuthStepLayout, StepActions } from '@/features/onboarding'
import { useTranslation } from '@/i18n'
import { Button, Text } from '@/ui'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { CodeLayout } from '../CodeLayout'
import { VerifyCodeForm } from '../kit'
import type { ContactStep } from './use-contact-step'

type ContactStepScreenProps = {
  step: ContactStep
  texts: 'phoneNumber' | 'linkEmail'
  canContinue: boolean
  onContinue: () => void
  /** The field. */
  children: ReactNode
}

export function ContactStepScreen({ step, texts, canContinue, onContinue, children }: ContactStepScreenProps) {
  const { t } = useTranslation()
  if (step.codeSentTo) return <CodeStage step={step} identifier={step.codeSentTo} />
  return (
    <>
      <StatusBar style="light" />
      <AuthStepLayout
        title={t(`${texts}.title`)}
        subtitle={t(`${texts}.subtitle`)}
        footer={
          <StepActions error={step.error}>
            <Button fullWidth disabled={!canContinue || step.isSubmitting} loading={step.isSending} onPress={onContinue}>
              {t(`${texts}.continue`)}
            </Button>
            <Button fullWidth variant="secondary" disabled={step.isSubmitting} onPress={step.skip}>
              {t(`${texts}.skip`)}
            </Button>
          </StepActions>
        }
      >
        <View style={{ marginTop: 24 }}>{children}</View>
      </AuthStepLayout>
    </>
  )
}

const CodeStage = ({ step, identifier }: { step: ContactStep; identifier: string }) => (
  <CodeLayout>
    {step.error ? (
      <View style={{ paddingHorizontal: spacingTokens.screenPadding, paddingBottom: 16 }}>
        <Text {...typographyStyles.subheadlineRegular} role="alert" color="$accentRed">
          {step.error}
        </Text>
      </View>
    ) : null}
    <VerifyCodeForm
      identifier={identifier}
      method={step.method}
      isSubmitting={step.isSubmitting}
      px={spacingTokens.screenPadding}
      onVerify={step.confirm}
      onResend={step.resend}
    />
  </CodeLayout>
)
