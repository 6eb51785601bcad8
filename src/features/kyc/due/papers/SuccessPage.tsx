import { useEffect, useState } from 'react'
import { KycProcessingScreen } from '../../pages'
import { KYC_SUCCESS_DWELL_MS } from '../../rhythm'
import { useLeadOn } from '../use-lead-on'

type SuccessPageProps = { title: string; subtitle: string; onOver: () => void; /** Somebody has come back to it. */ onReturn?: () => void }

/** Stays for a moment, and until the next page covers it. */
export function SuccessPage({ title, subtitle, onOver, onReturn = () => {} }: SuccessPageProps) {
  const [isOver, setOver] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), KYC_SUCCESS_DWELL_MS)
    return () => clearTimeout(timer)
  }, [])
  useLeadOn(isOver, onOver, onReturn)
  return <KycProcessingScreen done title={title} subtitle={subtitle} />
}
