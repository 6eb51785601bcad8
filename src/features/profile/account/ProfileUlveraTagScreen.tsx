/*
 * Lets a person change their tag. The typed tag is checked for availability as it changes, and
 * saving claims it at the backend. Whatever the outcome, the record is read again afterwards,
 * which also settles a claim whose answer was lost.
 */
import { useMutation } from '@tanstack/react-query'
import { useState } from 'react'
import { claimUsername, useUlveraTagAvailability } from '@/api'
import { lookAgain } from '@/api/keep-answer'
import { useDynamicErrorToast } from '@/failures'
import { useTranslation } from '@/i18n'
import { AtTagIcon } from '@/icons'
import { Button, Toast, UlveraTagInput } from '@/ui'
import { colors } from '@/ui/tokens'
import { ProfileFormScreenLayout } from '../frame'
import { resolveAccountDisplayValue, useAccountUserData, useProfileStore } from '../record'

export function ProfileUlveraTagScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  const toast = useDynamicErrorToast()
  const { ulveraTag } = useAccountUserData()
  const localTag = useProfileStore((store) => store.ulveraTag)
  // The backend's tag and the locally stored one are resolved to a single text, empty if there is
  // none.
  const current = resolveAccountDisplayValue(ulveraTag, localTag, '')
  // Undefined until the first edit, so a tag that loads late still fills the field. A field that
  // was cleared is an empty text, and the current tag does not come back into it.
  const [typed, setTyped] = useState<string>()
  const tag = (typed ?? current).trim()
  const availability = useUlveraTagAvailability(tag, current)
  const [isDone, setDone] = useState(false)
  const { mutate: claim, isPending } = useMutation({
    mutationFn: claimUsername,
    onSuccess: () => setDone(true),
    onError: toast.showError,
    onSettled: lookAgain,
  })
  // One's own tag is done without a claim, which the backend could refuse as taken. This matters
  // after a claim that worked but lost its answer: the record then holds the new tag, and the next
  // save succeeds here.
  const save = () => (tag === current ? setDone(true) : claim(tag))

  return (
    <>
      <ProfileFormScreenLayout
        onBack={onBack}
        icon={<AtTagIcon size={28} />}
        iconBackgroundColor={colors.accent.blue}
        title={t('profile.ulveraTag.title')}
        subtitle={t('profile.ulveraTag.subtitle')}
        footer={
          <Button fullWidth disabled={availability !== 'available'} loading={isPending} onPress={save}>
            {t('profile.common.save')}
          </Button>
        }
        successOpen={isDone}
        onSuccessOpenChange={setDone}
        successBody={t('profile.ulveraTag.successBody')}
        onSuccessDismiss={onBack}
      >
        <UlveraTagInput
          value={tag}
          onChangeText={setTyped}
          availability={availability}
          availableMessage={t('profile.ulveraTag.available')}
          unavailableMessage={t('profile.ulveraTag.unavailable')}
        />
      </ProfileFormScreenLayout>
      <Toast {...toast} />
    </>
  )
}
