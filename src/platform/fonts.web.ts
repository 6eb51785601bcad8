import regular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'
import medium from '@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'
import semiBold from '@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'
import bold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'
import { useEffect, useState } from 'react'
import type * as phone from './fonts'
import { logWarning } from './log'

export const USES_RUNTIME_FONTS: typeof phone.USES_RUNTIME_FONTS = false

const FACES = { 400: regular, 500: medium, 600: semiBold, 700: bold }

let loading: Promise<unknown> | undefined

function loadFaces(): Promise<unknown> {
  const rules = document.createElement('style')
  rules.textContent = Object.entries(FACES)
    .map(([weight, address]) => `@font-face { font-family: Inter; font-weight: ${weight}; src: url("${address}") }`)
    .join('\n')
  document.head.append(rules)
  return Promise.all(Object.keys(FACES).map((weight) => document.fonts.load(`${weight} 1em Inter`))).catch((error) =>
    logWarning('[fonts] not loaded', error),
  )
}

export const useFontsReady: typeof phone.useFontsReady = () => {
  const [ready, setReady] = useState(false)
  useEffect(() => {
    void (loading ??= loadFaces()).then(() => setReady(true))
  }, [])
  return ready
}
