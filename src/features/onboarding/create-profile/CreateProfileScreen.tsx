import { StatusBar } from 'expo-status-bar'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { ProfileChangeAvatarDrawer } from '@/features/profile/avatar'
import { useTranslation } from '@/i18n'
import { BlurTargetView } from '@/platform/frost'
import { closesKeyboardOnDrag } from '@/platform/keyboard-on-drag'
import { Button, FormScrollView, H1, InputField, Paragraph, Text, UlveraTagInput } from '@/ui'
import { AuthScreenLayout, BlurTargetBackdrop, FloatingBlurHeader, SystemBarBlur, useAuthHeaderHeight } from '@/ui/layout'
import { ScreenFooter } from '@/ui/layout/ScreenFooter'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { CreateProfileAvatar } from './CreateProfileAvatar'
import { TagSuggestions } from './TagSuggestions'
import { useProfileForm } from './use-profile-form'

type Field = { focus: () => void }

/** What stands beneath the tag, such as that it is taken. */
const TAG_HINT_HEIGHT = 32

export function CreateProfileScreen() {
  const { t } = useTranslation()
  const form = useProfileForm()
  const [isChangingAvatar, setChangingAvatar] = useState(false)
  const lastNameField = useRef<Field>(null)
  const tagField = useRef<Field>(null)
  const headerHeight = useAuthHeaderHeight()
  const blurTarget = useRef<View>(null)
  const scrollY = useSharedValue(0)

  const openAvatarDrawer = () => {
    form.avatar.forgetError()
    setChangingAvatar(true)
  }

  return (
    <View style={{ flex: 1 }}>
      <StatusBar style="light" />
      <BlurTargetView ref={blurTarget} style={{ flex: 1 }}>
        <BlurTargetBackdrop glow />
        <AuthScreenLayout fullBleed>
          <FormScrollView
            scrollY={scrollY}
            keyboardShouldPersistTaps="handled"
            {...closesKeyboardOnDrag}
            showsVerticalScrollIndicator={false}
            obscuredBottom={TAG_HINT_HEIGHT}
            contentContainerStyle={{ paddingTop: headerHeight + 16, paddingHorizontal: spacingTokens.screenPadding, paddingBottom: 24, gap: 24 }}
          >
            <View style={{ gap: 8 }}>
              <H1 {...typographyStyles.lTitleEmphasized} color="$textPrimary">
                {t('createProfile.title')}
              </H1>
              <Paragraph {...typographyStyles.subheadlineRegular} color="$textSecondary">
                {t('createProfile.subtitle')}
              </Paragraph>
            </View>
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
          </FormScrollView>
          <ScreenFooter>
            <View style={{ gap: 12, paddingTop: 8 }}>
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
          </ScreenFooter>
        </AuthScreenLayout>
      </BlurTargetView>
      <SystemBarBlur blurTarget={blurTarget} />
      <FloatingBlurHeader scrollY={scrollY} blurTarget={blurTarget} height={headerHeight} />
      <ProfileChangeAvatarDrawer
        open={isChangingAvatar}
        onOpenChange={setChangingAvatar}
        onTakePhoto={form.avatar.takePhoto}
        onSelectGallery={form.avatar.selectGallery}
        onDelete={form.avatar.removeAvatar}
        canDelete={form.avatarUrl !== null}
      />
    </View>
  )
}

const NAME_KEYBOARD = { autoCapitalize: 'words', returnKeyType: 'next', submitBehavior: 'submit' } as const
