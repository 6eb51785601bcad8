/*
 * Shows a drawer with one text field and a save button. The caller owns the text and the open
 * state: typing goes out through `onNameChange` and comes back as `name`, and saving only signals,
 * without closing the drawer.
 */
import { View } from 'react-native'
import { Button } from '../Button'
import { InputField } from '../InputField'
import { BottomDrawer } from './BottomDrawer'

type NameDrawerProps = {
  open: boolean
  title: string
  label: string
  placeholder: string
  saveLabel: string
  /**
   * Not trimmed here, so the caller saves it with any spaces around it.
   */
  name: string
  onNameChange: (name: string) => void
  onClose: () => void
  onSave: () => void
}

/** Asks for a name, which may not be blank. */
export function NameDrawer({ open, title, label, placeholder, saveLabel, name, onNameChange, onClose, onSave }: NameDrawerProps) {
  // Guards both ways to save, the button and the keyboard's done key.
  const isBlank = name.trim() === ''
  return (
    <BottomDrawer fitContent avoidKeyboard open={open} onOpenChange={onClose} title={title}>
      <View style={{ gap: 16 }}>
        <InputField
          label={label}
          placeholder={placeholder}
          autoCapitalize="words"
          returnKeyType="done"
          autoFocus
          value={name}
          onChangeText={onNameChange}
          onSubmitEditing={() => !isBlank && onSave()}
        />
        <Button fullWidth disabled={isBlank} onPress={onSave}>
          {saveLabel}
        </Button>
      </View>
    </BottomDrawer>
  )
}
