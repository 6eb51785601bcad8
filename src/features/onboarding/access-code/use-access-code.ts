/*
 * Runs the form in which somebody enters a referral code during onboarding. Typed text is
 * normalized and checked; Continue sends the code to the server, and once the account holds a code
 * the step is completed. The outcome decides what may follow: a code that was refused can be
 * edited, while a bound one can only be carried on from. The request ref holds the attempt in
 * flight and ties its answer to a form that is still there.
 */
import { useEffect, useRef, useState } from 'react'
import { applyReferralCode, isRefusal, readReferralCodeRejection, type ReferralCodeRejection } from '@/api'
import { useTranslation, type TextKey } from '@/i18n'
import { normalizeReferralCode, useReferralCodeCheck, useReferralStore } from '@/features/referral'
import { useOnboardingNavigation } from '../use-onboarding-navigation'

const APPLY_TIMEOUT_MS = 15000

/** "unanswered": nobody knows whether the account has taken the code. */
const REFUSALS: Record<ReferralCodeRejection | 'unavailable' | 'unanswered', TextKey> = {
  unknown_code: 'referralCode.unrecognised',
  self_referral: 'referralCode.ownCode',
  already_bound: 'referralCode.alreadyBound',
  partner_locked: 'referralCode.partnerLocked',
  unavailable: 'referralCode.unavailable',
  unanswered: 'referralCode.unanswered',
}

/** "bound": the account has taken the code. From then on, Continue only goes on. */
type Outcome = keyof typeof REFUSALS | 'bound' | 'applying' | null

export function useAccessCode() {
  const { t } = useTranslation()
  const { completeReferralCodeStep, isSubmitting, error, clearError } = useOnboardingNavigation()
  const [{ code, outcome }, setForm] = useState<{ code: string; outcome: Outcome }>({ code: '', outcome: null })
  const check = useReferralCodeCheck(code)
  /** Leaving the form ends it, and its answer then touches nothing. */
  const request = useRef<AbortController | null>(null)
  useEffect(
    () => () => {
      request.current?.abort()
      request.current = null
    },
    [],
  )

  const isBound = outcome === 'bound' || outcome === 'already_bound'
  // Anything but a definite 'invalid' lets a code through, and the server's answer then decides.
  const canContinue = !isSubmitting && outcome !== 'applying' && (isBound || (code !== '' && check !== 'invalid'))

  const type = (text: string) => {
    if (isBound || outcome === 'applying') return
    clearError()
    setForm({ code: normalizeReferralCode(text), outcome: null })
  }

  const apply = async () => {
    const mine = new AbortController()
    request.current = mine
    const timer = setTimeout(() => mine.abort(), APPLY_TIMEOUT_MS)
    setForm({ code, outcome: 'applying' })
    const outcome = await applyReferralCode(code, mine.signal).then(
      () => 'bound' as const,
      (failure) => readReferralCodeRejection(failure) ?? (isRefusal(failure) ? 'unavailable' : 'unanswered'),
    )
    clearTimeout(timer)
    // Unmounting has set the ref to null, so a late answer stops here and neither sets state nor
    // moves the user on. A timeout leaves the ref in place, so its failure is shown.
    if (request.current !== mine) return
    request.current = null
    setForm({ code, outcome })
    if (outcome === 'bound') goOn(code)
  }

  // Takes null when the account was already bound, as the typed code is then not known to be the
  // one it holds.
  const goOn = (boundCode: string | null) => {
    useReferralStore.getState().setAttributedCode(boundCode)
    void completeReferralCodeStep()
  }

  const proceed = () => {
    // The ref changes at once while outcome waits for the next render, so a quick second tap sends
    // nothing.
    if (!canContinue || request.current) return
    if (isBound) goOn(outcome === 'bound' ? code : null)
    else void apply()
  }

  const message = () => {
    if (error) return { text: error, isGood: false }
    if (outcome && outcome in REFUSALS) return { text: t(REFUSALS[outcome as keyof typeof REFUSALS]), isGood: false }
    if (outcome === 'bound' || check === 'valid') return { text: t('referralCode.recognised'), isGood: true }
    return check === 'invalid' ? { text: t('referralCode.unrecognised'), isGood: false } : null
  }

  return { code, outcome, type, proceed, canContinue, isBusy: outcome === 'applying' || isSubmitting, message: message() }
}
