/*
 * Lays out the form for a picture, a name and a tag, whose state lives in useProfileForm. The
 * fields report their text through form.change, and the hook answers with availability,
 * suggestions, errors and whether Continue may be pressed. What is kept here concerns the view
 * alone: whether the avatar drawer is open, and the refs that pass the focus from first name to
 * last name to tag. Tapping the avatar opens the drawer, whose actions go to the hook's upload.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { ProfileChangeAvatarDrawer } from '@/features/profile/avatar'
import { useTranslation } from '@/i18n'
import { Button, InputField, Text, UlveraTagInput } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { FormStepLayout } from '../FormStepLayout'
import { CreateProfileAvatar } from './CreateProfileAvatar'
import { TagSuggestions } from './TagSuggestions'
import { useProfileForm } from './use-profile-form'

/**
 * The least that the two refs need, so they do not depend on the full types of the input
 * components.
 */
type Field = { focus: () => void }

/** What stands beneath the tag, such as which letters it takes. That needs two lines. */
const TAG_HINT_HEIGHT = 50

export function CreateProfileScreen() {
  const { t } = useTranslation()
  const form = useProfileForm()
  const [isChangingAvatar, setChangingAvatar] = useState(false)
  const lastNameField = useRef<Field>(null)
  const tagField = useRef<Field>(null)

  const openAvatarDrawer = () => {
    // An earlier upload error would otherwise stay in the footer while somebody picks a new
    // picture.
    form.avatar.forgetError()
    setChangingAvatar(true)
  }

  // A tapped suggestion goes through the same form.change as typing, so it is checked like any
  // other tag. The drawer offers deletion only while there is a picture to delete.
  return (
    <>
      <FormStepLayout
        title={t('createProfile.title')}
        subtitle={t('createProfile.subtitle')}
        roomBelowField={TAG_HINT_HEIGHT}
        footer={
          <View style={{ gap: 12 }}>
            <TagSuggestions tags={form.suggestions} onChoose={(tag) => form.change({ tag })} />
            {form.error ? (
              <Text {...typographyStyles.footnoteMedium} role="alert" color="$accentRed">
                {form.error}
              </Text>
            ) : null}
            <Button fullWidth disabled={!form.canContinue} loading={form.isSubmitting} onPress={form.proceed}>
              {t('createProfile.continue')}
            </Button>
          </View>
        }
      >
        <View style={{ alignItems: 'center', gap: 12 }}>
          <CreateProfileAvatar avatarUrl={form.avatarUrl} uploading={form.avatar.isUploading} onPress={openAvatarDrawer} />
          <Text {...typographyStyles.footnoteMedium} color="$textSecondary">
            {t(form.avatarUrl ? 'createProfile.changePhoto' : 'createProfile.uploadPhoto')}
          </Text>
        </View>
        <InputField
          label={t(form.isFirstOptional ? 'fullName.firstNameLabelOptional' : 'fullName.firstNameLabel')}
          placeholder={t('fullName.firstNamePlaceholder')}
          value={form.firstName}
          onChangeText={(firstName) => form.change({ firstName })}
          {...NAME_KEYBOARD}
          textContentType="givenName"
          onSubmitEditing={() => lastNameField.current?.focus()}
        />
        <InputField
          ref={lastNameField}
          label={t(form.isLastOptional ? 'fullName.lastNameLabelOptional' : 'fullName.lastNameLabel')}
          placeholder={t('fullName.lastNamePlaceholder')}
          value={form.lastName}
          onChangeText={(lastName) => form.change({ lastName })}
          {...NAME_KEYBOARD}
          textContentType="familyName"
          onSubmitEditing={() => tagField.current?.focus()}
        />
        <UlveraTagInput
          ref={tagField}
          label={t('createProfile.tagLabel')}
          value={form.tag}
          onChangeText={(tag) => form.change({ tag })}
          availability={form.availability}
          availableMessage={t('createProfile.available')}
          unavailableMessage={t('createProfile.unavailable')}
          onFocus={() => form.setTagFocused(true)}
          onBlur={() => form.setTagFocused(false)}
        />
      </FormStepLayout>
      <ProfileChangeAvatarDrawer
        open={isChangingAvatar}
        onOpenChange={setChangingAvatar}
        onTakePhoto={form.avatar.takePhoto}
        onSelectGallery={form.avatar.selectGallery}
        onDelete={form.avatar.removeAvatar}
        canDelete={form.avatarUrl !== null}
      />
    </>
  )
}

/**
 * With 'submit' the return key reports the submission without blurring the field, so the keyboard
 * does not close and open again while the focus moves on. Both name fields share this.
 */
const NAME_KEYBOARD = { autoCapitalize: 'words', returnKeyType: 'next', submitBehavior: 'submit' } as const
