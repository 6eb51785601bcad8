/*
 * Asks for a name in a bottom drawer. The text lives with the parent, which receives it through
 * onNameChange and passes it back as name. The button and the keyboard's done key both lead to
 * onSave, and both are held back while the name is blank.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { BottomDrawer, Button, InputField } from '@/ui'

type NameDrawerProps = {
  open: boolean
  /** The name makes a contact, in place of changing one. */
  isNew: boolean
  name: string
  onNameChange: (name: string) => void
  onClose: () => void
  /**
   * Gets no name and is not followed by onClose: the parent reads the name from its own state and
   * closes the drawer itself.
   */
  onSave: () => void
}

export function NameDrawer({ open, isNew, name, onNameChange, onClose, onSave }: NameDrawerProps) {
  const { t } = useTranslation()
  // Just the check is trimmed. "  " is blank, but " Rent " stays with the parent, spaces included.
  const isBlank = name.trim() === ''
  return (
    <BottomDrawer
      fitContent
      avoidKeyboard
      open={open}
      onOpenChange={onClose}
      title={t(isNew ? 'send.recipientDetails.enterNameTitle' : 'send.recipientDetails.renameTitle')}
    >
      <View style={{ gap: 16 }}>
        <InputField
          label={t('send.recipientDetails.nameLabel')}
          placeholder={t('send.recipientDetails.namePlaceholder')}
          autoCapitalize="words"
          returnKeyType="done"
          autoFocus
          value={name}
          onChangeText={onNameChange}
          onSubmitEditing={() => !isBlank && onSave()}
        />
        <Button fullWidth disabled={isBlank} onPress={onSave}>
          {t('send.recipientDetails.save')}
        </Button>
      </View>
    </BottomDrawer>
  )
}
