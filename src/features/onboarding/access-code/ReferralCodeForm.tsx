/*
 * Shows the page on which a person types or pastes a code and sends it off. State and rules sit in
 * useAccessCode: text goes in through `type`, a press through `proceed`, and what comes back
 * decides the button, the message and whether the field can be edited or is there at all. The form
 * itself looks after the clipboard and the focus.
 */
import { useRef } from 'react'
import { Pressable, View } from 'react-native'
import { REFERRAL_CODE_MAX_LENGTH } from '@/features/referral'
import { useTranslation } from '@/i18n'
import { CloseIcon } from '@/icons'
import { readClipboard } from '@/platform/clipboard'
import { logLine } from '@/platform/log'
import { touchArea } from '@/platform/touch-area'
import { Button, InputField, Text } from '@/ui'
import { AppHeaderBackButton } from '@/ui/header-buttons'
import { colors, typographyStyles } from '@/ui/tokens'
import { AuthStepLayout } from '../AuthStepLayout'
import { useAccessCode } from './use-access-code'

export function ReferralCodeForm({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  // Null while the field is not drawn, as under "already_bound", hence the optional calls below.
  const field = useRef<{ focus: () => void }>(null)
  const { code, outcome, type, proceed, canContinue, isBusy, message } = useAccessCode()

  // An empty clipboard leaves the code as it was, but the field gets the focus all the same.
  const fill = (text: string) => {
    if (text) type(text)
    field.current?.focus()
  }
  // A failed read ends in the log alone, and the person can still type.
  const paste = () => void readClipboard().then(fill, () => logLine('[onb] the clipboard cannot be read'))
  // The pressed button disappears together with the code, so the focus goes back to the field.
  const clear = () => {
    type('')
    field.current?.focus()
  }

  // The line for the message stays mounted while it is empty, because screen readers announce
  // changes inside a live region that is already there. The field's trailing place holds the paste
  // button without a code, the clear button with one, and nothing once the code is bound.
  return (
    <AuthStepLayout
      header={<AppHeaderBackButton onPress={onBack} />}
      title={t('referralCode.title')}
      subtitle={t('referralCode.subtitle')}
      footer={
        <Button fullWidth disabled={!canContinue} loading={isBusy} onPress={proceed}>
          {t(outcome === 'unavailable' || outcome === 'unanswered' ? 'referralCode.retry' : 'referralCode.continue')}
        </Button>
      }
    >
      <View style={{ marginTop: 24, gap: 8 }}>
        {outcome !== 'already_bound' && (
          <InputField
            ref={field}
            autoFocus
            aria-label={t('referralCode.label')}
            placeholder={t('referralCode.placeholder')}
            value={code}
            onChangeText={type}
            editable={outcome !== 'bound'}
            autoCapitalize="characters"
            maxLength={REFERRAL_CODE_MAX_LENGTH}
            returnKeyType="done"
            submitBehavior="submit"
            onSubmitEditing={proceed}
            trailing={code ? outcome !== 'bound' && <ClearButton onPress={clear} /> : <PasteButton onPress={paste} />}
          />
        )}
        <Text {...typographyStyles.footnoteMedium} aria-live="polite" color={message?.isGood ? '$accentGreen' : '$accentRed'}>
          {message?.text}
        </Text>
      </View>
    </AuthStepLayout>
  )
}

const PasteButton = ({ onPress }: { onPress: () => void }) => (
  <Button variant="secondary" size="xs" onPress={onPress}>
    {useTranslation().t('referralCode.paste')}
  </Button>
)

function ClearButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  // The spread brings a style too, but the `style` further on replaces it, so the area's own style
  // is put in again beside the opacity.
  const area = touchArea(10)
  return (
    <Pressable {...area} role="button" aria-label={t('referralCode.clear')} onPress={onPress} style={({ pressed }) => [area.style, { opacity: pressed ? 0.5 : 1 }]}>
      <CloseIcon size={16} color={colors.text.tertiary} />
    </Pressable>
  )
}
