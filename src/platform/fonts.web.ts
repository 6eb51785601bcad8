/*
 * Loads the typeface in the browser and tells components when texts can be drawn. The first
 * component that mounts starts the loading, and later ones wait for the same promise. Small Greek
 * and Latin faces are fetched at once, while the whole ones are only registered.
 */
import regular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'
import medium from '@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'
import semiBold from '@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'
import bold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'
import regularGreek from '@fontsource/inter/files/inter-greek-400-normal.woff2'
import mediumGreek from '@fontsource/inter/files/inter-greek-500-normal.woff2'
import semiBoldGreek from '@fontsource/inter/files/inter-greek-600-normal.woff2'
import boldGreek from '@fontsource/inter/files/inter-greek-700-normal.woff2'
import regularLatin from '@fontsource/inter/files/inter-latin-400-normal.woff2'
import mediumLatin from '@fontsource/inter/files/inter-latin-500-normal.woff2'
import semiBoldLatin from '@fontsource/inter/files/inter-latin-600-normal.woff2'
import boldLatin from '@fontsource/inter/files/inter-latin-700-normal.woff2'
import letters from '@fontsource/inter/unicode.json'
import { useEffect, useState } from 'react'
import type * as phone from './fonts'
import { logWarning } from './log'

export const USES_RUNTIME_FONTS: typeof phone.USES_RUNTIME_FONTS = false

/**
 * Without a range a face stands for every character.
 */
const inter = (weights: Record<number, string>, unicodeRange?: string): FontFace[] =>
  Object.entries(weights).map(([weight, address]) => new FontFace('Inter', `url("${address}")`, { weight, unicodeRange }))

/**
 * Shared by all users of the hook, so the faces are added to the document once.
 */
let loading: Promise<unknown> | undefined

function loadFaces(): Promise<unknown> {
  const whole = inter({ 400: regular, 500: medium, 600: semiBold, 700: bold })
  const bothLanguages = [
    ...inter({ 400: regularGreek, 500: mediumGreek, 600: semiBoldGreek, 700: boldGreek }, letters.greek),
    ...inter({ 400: regularLatin, 500: mediumLatin, 600: semiBoldLatin, 700: boldLatin }, letters.latin),
  ]
  // Later faces come first. The whole ones are ten times as large, and load when a text has letters beyond the others.
  const faces = document.fonts as FontFaceSet & Set<FontFace>
  // All must be registered before the wait below, so that the browser can fall back to a whole
  // face.
  for (const face of [...whole, ...bothLanguages]) faces.add(face)
  // The catch turns a failure into a fulfilled promise, so one missing file logs a warning and the
  // app still becomes ready.
  return Promise.all(bothLanguages.map((face) => face.load())).catch((error) => logWarning('[fonts] not loaded', error))
}

export const useFontsReady: typeof phone.useFontsReady = () => {
  const [ready, setReady] = useState(false)
  useEffect(() => {
    // If the faces are already there, this still answers one step after the first render, which
    // therefore returns false.
    void (loading ??= loadFaces()).then(() => setReady(true))
  }, [])
  return ready
}
