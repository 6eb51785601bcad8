import { useFocusEffect } from 'expo-router'
import { StatusBar } from 'expo-status-bar'
import { useCallback, useState } from 'react'
import { onBackRequest } from '@/platform/back-request'
import { ReferralCodeForm } from './ReferralCodeForm'
import { ReferralCodeWelcome } from './ReferralCodeWelcome'

/** The first step after a sign-in. There is nothing before it, so a way back ends at its first page. */
export function ReferralCodeScreen() {
  const [isEntering, setEntering] = useState(false)
  const showWelcome = useCallback(() => setEntering(false), [])

  useFocusEffect(
    useCallback(
      () =>
        onBackRequest(() => {
          showWelcome()
          return true
        }),
      [showWelcome],
    ),
  )

  return (
    <>
      <StatusBar style="light" />
      {isEntering ? <ReferralCodeForm onBack={showWelcome} /> : <ReferralCodeWelcome onEnterCode={() => setEntering(true)} />}
    </>
  )
}
