import { useCallback, useEffect, useRef, useState, type ReactElement } from 'react'
import { formatTokenAmount, type MoneyInput } from '@/money'
import { useIsThere } from '@/ui/hooks'
import { GasConsentSheet } from './GasConsentSheet'

export type GasConsent = {
  /** Asks whether the person pays the network's fee, in SOL. It stays the same function as long as its screen is there. */
  confirmUserPaysGas: (sol: MoneyInput) => Promise<boolean>
  /** What the person has agreed to pay, such as "0.00001 SOL". */
  acceptedSol: string | null
  reset: () => void
  /** For the screen to draw. */
  modal: ReactElement
}

/** `describe` words the question for an amount. Without it, it is about an exchange. */
export function useGasConsent(describe?: (amount: string) => string): GasConsent {
  const [question, setQuestion] = useState({ amount: '', isOpen: false })
  const [acceptedSol, setAcceptedSol] = useState<string | null>(null)
  const settle = useRef<((agrees: boolean) => void) | null>(null)
  const isThere = useIsThere()

  // Whoever asks waits for the answer, so each question gets one: by the person, by the next question, or when the screen goes.
  const answer = useCallback((agrees: boolean) => {
    settle.current?.(agrees)
    settle.current = null
    setQuestion((asked) => ({ ...asked, isOpen: false }))
  }, [])

  const confirmUserPaysGas = useCallback(
    (sol: MoneyInput) => {
      answer(false)
      if (!isThere.current) return Promise.resolve(false)
      setQuestion({ amount: formatTokenAmount(sol, 'SOL'), isOpen: true })
      return new Promise<boolean>((resolve) => (settle.current = resolve))
    },
    [answer, isThere],
  )

  useEffect(() => () => answer(false), [answer])

  const accept = () => {
    if (settle.current) setAcceptedSol(question.amount)
    answer(true)
  }

  return {
    confirmUserPaysGas,
    acceptedSol,
    reset: useCallback(() => setAcceptedSol(null), []),
    modal: <GasConsentSheet {...question} describe={describe} onAccept={accept} onDecline={() => answer(false)} />,
  }
}
