/*
 * Edits the first and last name in the person's record. The fields show the record as it was when
 * it first arrived, with the person's typing laid over it, and a save sends both names trimmed.
 * The answer goes into the query cache before the success sheet opens, and closing that sheet
 * leaves the page.
 */
import { useMutation } from '@tanstack/react-query'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { updateMe, useMe } from '@/api'
import { keepAnswer, lookAgain } from '@/api/keep-answer'
import { lateWrite } from '@/api/query-client'
import { useTranslation } from '@/i18n'
import { PreferredNameIcon } from '@/icons'
import { Button, InputField } from '@/ui'
import { colors } from '@/ui/tokens'
import { useDynamic } from '@/wallet'
import { ProfileFormScreenLayout } from '../frame'

type Names = { firstName: string; lastName: string }

export function ProfilePreferredNameScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  const { data: me } = useMe(Boolean(useDynamic().auth.token))
  // A copy that is set once, either now from the cache or during the first render that has the
  // record. The check for an empty start keeps that from looping.
  const [start, setStart] = useState(me)
  // Opened by its address, the page is there before the record. Later changes of it leave the fields alone.
  if (!start && me) setStart(me)
  // Holds only the fields that were touched. If " Adele " is typed before the record of Ada Berg
  // arrives, the first name stays as typed and the last name still becomes Berg.
  const [typed, setTyped] = useState<Partial<Names>>({})
  const names: Names = { firstName: start?.firstName ?? '', lastName: start?.lastName ?? '', ...typed }

  const [isDone, setDone] = useState(false)
  const lastNameField = useRef<{ focus: () => void }>(null)
  const { mutate, isPending, isError } = useMutation({
    mutationFn: updateMe,
    onMutate: lateWrite,
    // The third argument is what lateWrite returned when the save began, and keepAnswer needs it
    // beside the answer.
    onSuccess: (answer, _, write) => {
      keepAnswer(answer, write)
      setDone(true)
    },
    onError: lookAgain,
  })
  // Trimmed only for sending. The fields keep their blanks, or a space between two words could not
  // be typed.
  const trimmed: Names = { firstName: names.firstName.trim(), lastName: names.lastName.trim() }
  // Without the record, a name that is not shown yet would be erased.
  const canSave = start !== undefined && Boolean(trimmed.firstName || trimmed.lastName) && !isPending
  // The keyboard's done key comes here too, past the disabled button, so the condition is checked
  // again. One name is enough, and the other may be sent empty.
  const save = () => canSave && mutate(trimmed)

  return (
    <ProfileFormScreenLayout
      onBack={onBack}
      icon={<PreferredNameIcon size={28} />}
      iconBackgroundColor={colors.accent.blue}
      title={t('profile.preferredName.title')}
      subtitle={t('profile.preferredName.subtitle')}
      footer={
        <Button fullWidth disabled={!canSave} onPress={save}>
          {t('profile.common.save')}
        </Button>
      }
      successOpen={isDone}
      onSuccessOpenChange={setDone}
      successBody={t('profile.preferredName.successBody')}
      onSuccessDismiss={onBack}
    >
      <View style={{ gap: 16 }}>
        <InputField
          label={t('fullName.firstNameLabel')}
          placeholder={t('fullName.firstNamePlaceholder')}
          value={names.firstName}
          onChangeText={(firstName) => setTyped({ ...typed, firstName })}
          autoCapitalize="words"
          textContentType="givenName"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => lastNameField.current?.focus()}
        />
        <InputField
          ref={lastNameField}
          label={t('fullName.lastNameLabel')}
          placeholder={t('fullName.lastNamePlaceholder')}
          value={names.lastName}
          onChangeText={(lastName) => setTyped({ ...typed, lastName })}
          autoCapitalize="words"
          textContentType="familyName"
          returnKeyType="done"
          onSubmitEditing={save}
          error={isError ? t('profile.preferredName.saveError') : undefined}
        />
      </View>
    </ProfileFormScreenLayout>
  )
}
