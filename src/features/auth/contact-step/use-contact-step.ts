import { useRef, useState } from 'react'
import { resolveDynamicErrorMessage } from '@/failures'
import { saveEmailStep, savePhoneNumberStep, useOnboardingNavigation } from '@/features/onboarding'
import { useTranslation } from '@/i18n'
import type { OtpMethod } from '@/wallet'
import { verifyProfileEmailOtp, verifyProfilePhoneOtp } from '../actions'

type Contact = {
  /** As people read it: an address, or "+44 20 7946 0018". */
  identifier: string
  /** Tells the service, and whether it wants a code for it. */
  request: () => Promise<boolean>
}

const WAYS = {
  phone: { verify: verifyProfilePhoneOtp, save: savePhoneNumberStep },
  email: { verify: verifyProfileEmailOtp, save: saveEmailStep },
}

/** Adds a phone number or an e-mail address to the account. What it shows goes from the entry to the code, never back. */
export function useContactStep(method: OtpMethod) {
  const { t } = useTranslation()
  const { saveAndContinue, skipCurrentStep, isSubmitting, error } = useOnboardingNavigation()
  const [unconfirmed, setUnconfirmed] = useState<Contact | null>(null)
  const [isSending, setSending] = useState(false)
  const [entryError, setEntryError] = useState<string | null>(null)
  const isBusy = useRef(false)

  const { verify, save } = WAYS[method]
  const saveContact = ({ identifier }: Contact) => saveAndContinue(() => save(identifier))

  return {
    method,
    isSending,
    isSubmitting,
    error: entryError ?? error,
    /** Whom the code went to; null until there is one. */
    codeSentTo: unconfirmed?.identifier ?? null,

    begin: async (contact: Contact) => {
      if (isBusy.current || isSubmitting) return
      isBusy.current = true
      setSending(true)
      setEntryError(null)
      try {
        if (await contact.request()) setUnconfirmed(contact)
        else await saveContact(contact)
      } catch (failure) {
        setEntryError(resolveDynamicErrorMessage(failure, t))
      } finally {
        isBusy.current = false
        setSending(false)
      }
    },

    skip: () => {
      setEntryError(null)
      void skipCurrentStep(method)
    },

    /** Failures are the form's to tell. */
    confirm: async (code: string) => {
      await verify(code)
      if (unconfirmed) await saveContact(unconfirmed)
    },

    /** False if no code was sent, because the address needs none any more. */
    resend: async () => {
      if (!unconfirmed) return
      const needsCode = await unconfirmed.request()
      if (needsCode || method === 'phone') return
      await saveContact(unconfirmed)
      return false
    },
  }
}

export type ContactStep = ReturnType<typeof useContactStep>
