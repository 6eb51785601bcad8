/*
 * Turns what happens on a step of the issuer's check into a move of the navigation. Handlers read
 * the verdict and the missing forms from the shared store, choose a step and call one of the given
 * actions. Moves that follow an answer mostly pass through whileInFront, and the two ways out of
 * the hosted page share one latch. Finishing clears the store before the verdict is handed over.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback, useRef, useState } from 'react'
import type { RainKycStatus } from '@/api'
import { useInFrontCheck } from '@/navigation/use-in-front-check'
import { lostAfter } from '@/platform/http'
import { KYC_READ_TAKES_MS } from '../rhythm'
import { useKycStore } from './kyc-store'
import { nextForm, sendsApplication } from './next-form'
import { readRainStatus } from './read-status'
import { getPreviousKycStep, isOffSpineKycStep, type KycStep } from './steps'
import type { KycSubmission } from './submit-application'
import { isRefused, resolveKycEntry, type KycVerdict } from './verdict'

export type KycFlowMode = 'registration' | 'profile'

export type KycFlowActions = {
  /** Opens a step on top. */
  onNavigate: (step: KycStep) => void
  /** Opens a step in place of all that are open, for what must not be sent again. */
  onNavigateReplace: (step: KycStep) => void
  onNavigateBack: () => void
  /** Leaves the check unfinished. */
  onExit: () => void
  /** Back from the first step; `onExit` without it. */
  onBackOut?: () => void
  onFinish: (verdict: KycVerdict | null) => void
  /** Starts over at the first step. */
  onRestart: () => void
}

/**
 * Reading also stores the verdict and the reason. Both callers turn a failed read into an answer
 * of their own: start goes to 'address', closePage to 'pending'.
 */
const readInTime = () => lostAfter(KYC_READ_TAKES_MS, readRainStatus())

/** Where each step of the card issuer's check leads. An answer that comes after its step was left leads nowhere. */
export function useKycMoves(mode: KycFlowMode, step: KycStep, actions: KycFlowActions) {
  const { onNavigate, onNavigateReplace, onNavigateBack, onExit, onBackOut = onExit, onFinish, onRestart } = actions
  const missingSteps = useKycStore((state) => state.missingSteps)
  const { set, clear } = useKycStore.getState()
  const [starting, setStarting] = useState(false)
  const isInFront = useInFrontCheck()
  // The issuer's page can be left in two ways at once.
  const hasLeftPage = useRef(false)
  // Opens the latch whenever the step gains focus, so the page can be left again after a return.
  // The stable callback matters: a new one at each render would run the effect again and release
  // the latch too early.
  useFocusEffect(useCallback(() => void (hasLeftPage.current = false), []))

  // The check happens when the returned function is called, not when it is made, so it must wrap
  // the move itself and not the request before it.
  const whileInFront =
    <Answer extends unknown[]>(move: (...answer: Answer) => void) =>
    (...answer: Answer) => {
      if (isInFront()) move(...answer)
    }
  const leavePage = (move: () => void) => () => {
    // A ref changes at once, so a second call before the next render is stopped too. State would
    // still show the old value there.
    if (hasLeftPage.current) return
    hasLeftPage.current = true
    move()
  }
  const finish = (verdict: KycVerdict | null) => {
    clear()
    onFinish(verdict)
  }

  // Only the first missing form is opened here. submitKycApplication has already put the whole
  // list into the store, where advance finds the others.
  const submission: KycSubmission = {
    onDone: whileInFront(onNavigateReplace),
    onMissing: whileInFront(([first]) => first && onNavigate(first)),
  }

  return {
    starting,
    start: async () => {
      setStarting(true)
      const entry = await readInTime().then(resolveKycEntry, () => 'address' as const)
      setStarting(false)
      whileInFront(onNavigate)(entry)
    },
    // Steps off the spine have no previous step by definition, so they are asked about first. That
    // leaves 'intro' as the step that backs out.
    back: () => (isOffSpineKycStep(step) || getPreviousKycStep(step) ? onNavigateBack() : onBackOut()),
    advance: whileInFront(() => {
      // Read from the store at this moment, since the value from the last render may be behind
      // what the step has just written.
      const next = nextForm(step, useKycStore.getState().missingSteps)
      if (next) onNavigate(next)
      else finish(useKycStore.getState().verdict)
    }),
    submission: sendsApplication(step, missingSteps) ? submission : undefined,
    finishPage: leavePage(whileInFront(() => onNavigateReplace('pending'))),
    closePage: leavePage(async () => {
      // A failed read becomes null and is treated like documents under way. With
      // 'needsVerification' the page was closed too early, so a profile exits and a registration
      // starts over.
      const status = await readInTime().catch(() => null)
      whileInFront(() => {
        if (status && isRefused(status)) onNavigateReplace('result')
        else if (!status || isUnderWay(status)) onNavigateReplace('pending')
        else if (mode === 'profile') onExit()
        else onRestart()
      })()
    }),
    acceptTerms: whileInFront(() => {
      set({ verdict: 'terms' })
      onNavigateReplace('pending')
    }),
    settle: (verdict: KycVerdict | null, { applicationReason }: RainKycStatus) => {
      // Both are written together, with null for an absent reason, so no reason of an earlier
      // answer stays beside a new verdict.
      set({ verdict, applicationReason: applicationReason ?? null })
      onNavigateReplace(verdict === 'terms' ? 'terms' : 'result')
    },
    closeResult: () => {
      const { verdict } = useKycStore.getState()
      // Approval is not the end yet: the agreements come first, and acceptAgreements then
      // finishes.
      if (verdict === 'approved') onNavigateReplace('agreements')
      else finish(verdict)
    },
    retry: () => {
      // When only information is missing the earlier answers are kept. After any other verdict the
      // next run starts empty.
      if (useKycStore.getState().verdict !== 'needsInformation') clear()
      onRestart()
    },
    resubmit: () => onNavigateReplace(useKycStore.getState().verdict === 'terms' ? 'terms' : 'hosted'),
    acceptAgreements: whileInFront(() => finish('approved')),
  }
}

/** The documents have reached the issuer. */
const isUnderWay = ({ status, applicationStatus }: RainKycStatus) => applicationStatus !== 'needsVerification' && status !== 'not_started'
