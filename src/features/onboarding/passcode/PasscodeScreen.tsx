/*
 * Lets somebody choose and confirm a passcode, or type an existing one in restore mode. Keys go to
 * usePasscodeSetting, which returns the entry that the title, the dots and the problem toast are
 * drawn from. The same hook runs the save and brings the biometric offer shown on top. The screen
 * itself decides what going back means, from the entry and from how long a save has been running.
 */
import { useFocusEffect, useNavigation } from 'expo-router'
import { StatusBar } from 'expo-status-bar'
import { useCallback, useEffect, useRef } from 'react'
import { ScrollView, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { useBackRules } from '@/navigation'
import { isFirstStep } from '@/navigation/first-step'
import { FittingKeypad, PASSCODE_LENGTH } from '@/session'
import { H1, Paragraph, SpokenChange, Text, toast } from '@/ui'
import { PasscodeDots } from '@/ui/keypad'
import { AuthScreenLayout } from '@/ui/layout'
import { typographyStyles } from '@/ui/tokens'
import { dynamicClient } from '@/wallet'
import { BiometricOfferSheet } from './BiometricOfferSheet'
import { backAnswer, type PasscodeEntry, type PasscodeScreenMode } from './passcode-entry'
import { usePasscodeSetting } from './use-passcode-setting'

/**
 * Has no text for "notSaved", which useProblemToast must sort out before it looks a problem up
 * here.
 */
const PROBLEMS = {
  mismatch: 'passcode.mismatch',
  restoreMismatch: 'passcode.restoreMismatch',
  tooManyAttempts: 'appLock.tooManyAttempts',
  notChecked: 'signIn.errors.generic',
} as const

export function PasscodeScreen({ mode = 'create' }: { mode?: PasscodeScreenMode }) {
  const { t } = useTranslation()
  const { entry, send, type, erase, offer, answerOffer, isSubmitting, error } = usePasscodeSetting(mode)
  useProblemToast(entry)

  // Whoever comes back from the next step finds an empty page, not one that is over.
  useFocusEffect(useCallback(() => send({ does: 'restart' }), [send]))

  // A ref, since the time is needed only when somebody goes back and a change to it should not
  // draw the page again.
  const savingSince = useRef<number | null>(null)
  useEffect(() => {
    savingSince.current = isSubmitting ? Date.now() : null
  }, [isSubmitting])

  // Returns true when the press has been dealt with here and false to let it leave the page.
  const answerBack = () => {
    // A sign-out takes the whole stack away.
    if (!dynamicClient.auth.token) return false
    // Passes null while nothing is being saved. After 10 seconds of saving the answer is "refuse",
    // after 61 it is "leave", so a save that hangs does not hold the person for good.
    const answer = backAnswer(entry, savingSince.current === null ? null : Date.now() - savingSince.current)
    if (answer === 'undo') send({ does: 'restart' })
    // "undo" and "refuse" both keep the page; only "undo" has also cleared the entry.
    return answer !== 'leave'
  }
  const stack = useNavigation().getState()
  // The second argument is true only when no save is running, the step is not the confirmation and
  // the page is not the stack's first step. A navigator without a state yet counts as not being at
  // the first step.
  useBackRules(answerBack, !isSubmitting && entry.step !== 'confirm' && !(stack && isFirstStep(stack)))

  // The key is put together from the step, so "confirm" reads passcode.confirmTitle and, below,
  // passcode.confirmSubtitle. A new step needs both texts.
  const title = t(`passcode.${entry.step}Title`)
  return (
    <>
      <StatusBar style="light" />
      <AuthScreenLayout>
        <View style={{ flex: 1, paddingHorizontal: 16, paddingBottom: 16 }}>
          <ScrollView alwaysBounceVertical={false} style={{ flexGrow: 0 }}>
            <SpokenChange text={title}>
              <H1 {...typographyStyles.title2Emphasized} color="$textPrimary" textAlign="center">
                {title}
              </H1>
            </SpokenChange>
            <Paragraph
              {...(mode === 'restore' ? typographyStyles.footnoteRegular : typographyStyles.calloutRegular)}
              color="$textSecondary"
              textAlign="center"
              marginTop={8}
            >
              {t(`passcode.${entry.step}Subtitle`)}
            </Paragraph>
          </ScrollView>
          {error ? (
            <Text {...typographyStyles.footnoteMedium} role="alert" color="$accentRed" textAlign="center" marginTop={12}>
              {error}
            </Text>
          ) : null}
          <View style={{ flexGrow: 1, justifyContent: 'center', paddingVertical: 12 }}>
            <PasscodeDots length={PASSCODE_LENGTH} filledCount={entry.digits.length} error={entry.problem !== null} />
          </View>
          <FittingKeypad onDigitPress={type} onBackspacePress={erase} />
        </View>
      </AuthScreenLayout>
      <BiometricOfferSheet offer={offer} isBusy={isSubmitting} onAnswer={answerOffer} />
    </>
  )
}

/** Typing takes it away, and so does time. */
function useProblemToast(entry: PasscodeEntry): void {
  const { t } = useTranslation()
  // Depends on the whole entry and not just its problem, so a second mismatch that arrives as a
  // new entry is shown again.
  useEffect(() => {
    // The page itself tells what could not be saved.
    if (!entry.problem || entry.problem === 'notSaved') return undefined
    // What toast.show returns becomes the effect's cleanup, which runs as soon as the entry
    // changes. That is how the next digit takes the toast away.
    return toast.show(t(PROBLEMS[entry.problem]), { tone: 'error', restart: true })
  }, [entry, t])
}
