/*
 * Shows the questionnaire found in the stored requirements and hands in its answers. Answers live
 * in this component by question id; askedQuestions decides from them what is visible, so one
 * answer can bring up or hide another question. On Continue, useHandIn returns the answers that
 * count, which need not be those just sent. The screen leads on only if they match what it shows
 * by then.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, InputField, OptionPicker } from '@/ui'
import { SettingsRow, SettingsSectionCard } from '@/ui/settings'
import { KycFlowLayout } from '../../frame'
import { findQuestionnaire, type KycQuestion } from '../../requirement-tree'
import { useKycStep } from '../../use-kyc-step'
import { useDueKycStore } from '../due-store'
import { areSameAnswers, askedQuestions, isAnswered, type Answers } from './answers'
import { useHandIn } from './use-hand-in'

/** The provider's own questions, in its own words. */
export function KycOccupationScreen({ onBack, onContinue }: { onBack: () => void; onContinue: () => void }) {
  const { t } = useTranslation()
  // Found once: handing in replaces the stored requirements, and the form must not vanish from the
  // page while its answer is being dealt with.
  const [questionnaire] = useState(() => findQuestionnaire(useDueKycStore.getState().requirements))
  const [answers, setAnswers] = useState<Answers>({})
  // They can still be changed while they are on their way.
  const latest = useRef(answers)
  // Without a dependency list this runs after each render, before the screen is painted, so the
  // ref holds the answers that people see.
  useLayoutEffect(() => {
    latest.current = answers
  })
  const step = useKycStep()
  const handIn = useHandIn(questionnaire)
  // Stands below the hooks, which have to run in the same order on each render. That is why
  // useHandIn accepts null.
  if (!questionnaire) return null

  const asked = askedQuestions(questionnaire, answers)
  const switches = asked.filter(({ question }) => question.type === 'boolean')
  // Merges into the newest state, so two quick answers do not overwrite each other. An answer to a
  // question that has since been hidden stays here and returns with its question, but is not
  // handed in meanwhile.
  const answerWith =
    ({ id }: KycQuestion) =>
    (value: string[]) =>
      setAnswers((now) => ({ ...now, [id]: value }))
  const send = () => {
    // Starts as the answers on the screen at the press; the work replaces it with those that
    // handIn reports as taken.
    let taken = answers
    const work = async () => void (taken = await handIn(answers))
    void step.submit(work, () => {
      // Compares with the ref, since `answers` is still the value from the press. Example: a
      // switch goes out as "false" and is turned on meanwhile. Taken "false" differs from shown
      // "true", so the switch goes back and a message says why, instead of the page moving on.
      if (areSameAnswers(questionnaire, taken, latest.current)) return onContinue()
      setAnswers(taken)
      step.tell(t('kyc.questionnaire.alreadyHandedIn'))
    })
  }
  return (
    <KycFlowLayout
      onBack={onBack}
      title={t('kyc.occupation.title')}
      subtitle={t('kyc.occupation.subtitle')}
      error={step.error}
      onErrorDismiss={step.dismissError}
      footer={
        <Button fullWidth disabled={!isAnswered(questionnaire, answers)} loading={step.loading} onPress={send}>
          {t('kyc.common.continue')}
        </Button>
      }
    >
      <View style={{ gap: 16 }}>
        {asked
          .filter(({ question }) => question.type !== 'boolean')
          .map(({ question, answer }) => (
            <Question key={question.id} question={question} answer={answer} onAnswer={answerWith(question)} />
          ))}
        {switches.length > 0 && (
          <SettingsSectionCard>
            {switches.map(({ question, answer }) => (
              <SettingsRow
                key={question.id}
                height="tall"
                title={question.label}
                titleLines={0}
                trailing="switch"
                switchValue={answer[0] === 'true'}
                onSwitchChange={(isOn) => answerWith(question)([String(isOn)])}
              />
            ))}
          </SettingsSectionCard>
        )}
      </View>
    </KycFlowLayout>
  )
}

type QuestionProps = { question: KycQuestion; answer: readonly string[]; onAnswer: (value: string[]) => void }

/**
 * Draws the text and choice questions; yes-or-no questions are switches in the screen above. An
 * answer is a list in either case: a text has one entry or none, so that isAnswered can count them
 * all alike.
 */
function Question({ question, answer, onAnswer }: QuestionProps) {
  const { t } = useTranslation()
  const { label, type, options } = question
  // Blanks alone are no answer.
  if (type === 'text') return <InputField label={label} value={answer[0] ?? ''} onChangeText={(text) => onAnswer(text.trim() ? [text] : [])} />
  return (
    <OptionPicker
      label={label}
      title={label}
      options={options}
      value={answer}
      onValueChange={onAnswer}
      multiple={type === 'multiple_choice'}
      placeholder={t('kyc.questionnaire.selectPlaceholder')}
      subtitle={t('kyc.questionnaire.pickerSubtitle')}
      searchPlaceholder={t('kyc.questionnaire.searchPlaceholder')}
      confirmLabel={t('kyc.questionnaire.confirm')}
      emptyTitle={t('kyc.common.noResultsTitle')}
      emptySubtitle={t('kyc.common.noResultsSubtitle')}
    />
  )
}
