/*
 * Runs the two steps that a change of email address or phone number shares, and the success sheet
 * after them. The caller's change object decides the step: without an identifier the fields show,
 * with one the form for the code does. Its reset therefore leads back to the fields, while onBack
 * leaves the page.
 */
import { useState, type ReactNode } from 'react'
import { VerifyCodeForm } from '@/features/auth/kit'
import { useTranslation } from '@/i18n'
import { Button } from '@/ui'
import type { OtpMethod } from '@/wallet'
import { ProfileFormFrame, ProfileIconHeader, ProfileSuccessSheet, type ProfileIconHeaderProps } from '../frame'
import type { ChangeResult } from './use-contact-change'

/**
 * The header's icon and texts come in beside these and are passed on as they are.
 */
type ContactChangePageProps = ProfileIconHeaderProps & {
  method: OtpMethod
  onBack: () => void
  change: {
    identifier?: string
    isSubmitting: boolean
    verifyOtp: (code: string) => Promise<void>
    resendOtp: () => Promise<ChangeResult>
    reset: () => void
  }
  canContinue: boolean
  /** Asks for the change. */
  onContinue: () => Promise<unknown>
  successBody: string
  /** The fields of the first step. What was typed is still there when somebody comes back to it. */
  children: ReactNode
}

/** First the new address or number, then the code that was sent there. */
export function ContactChangePage({ method, onBack, change, canContinue, onContinue, successBody, children, ...header }: ContactChangePageProps) {
  const { t } = useTranslation()
  const [isDone, setDone] = useState(false)
  // Both asking and resending may answer "complete", which means that no code is needed, and then
  // the sheet opens at once. The result is true while a code is still to be typed. Other answers,
  // such as the empty one for a number that did not validate, open nothing.
  const finishIf = (result: unknown) => {
    if (result === 'complete') setDone(true)
    return result !== 'complete'
  }
  return (
    <>
      {change.identifier === undefined ? (
        <ProfileFormFrame
          onBack={onBack}
          footer={
            <Button fullWidth disabled={!canContinue || change.isSubmitting} onPress={() => void onContinue().then(finishIf)}>
              {t('profile.common.continue')}
            </Button>
          }
        >
          <ProfileIconHeader {...header} />
          {children}
        </ProfileFormFrame>
      ) : (
        <ProfileFormFrame onBack={change.reset}>
          <VerifyCodeForm
            identifier={change.identifier}
            method={method}
            px={0}
            onVerify={change.verifyOtp}
            onSuccess={() => setDone(true)}
            onResend={async () => finishIf(await change.resendOtp())}
          />
        </ProfileFormFrame>
      )}
      <ProfileSuccessSheet open={isDone} onOpenChange={setDone} body={successBody} onDismiss={onBack} />
    </>
  )
}
