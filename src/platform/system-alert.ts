import { Alert } from 'react-native'

export type SystemAlert = { title: string; message: string; cancelLabel: string; confirmLabel: string }

/** The system's own alert. Tells whether the person has confirmed it. */
export const showSystemAlert = ({ title, message, cancelLabel, confirmLabel }: SystemAlert): Promise<boolean> =>
  new Promise((resolve) => {
    const answer = (text: string, isConfirmed: boolean) => ({ text, onPress: () => resolve(isConfirmed) })
    Alert.alert(title, message, [{ ...answer(cancelLabel, false), style: 'cancel' }, answer(confirmLabel, true)], { onDismiss: () => resolve(false) })
  })

/** The same, with nothing to decide. */
export const showSystemNotice = ({ title, message, closeLabel }: { title: string; message: string; closeLabel: string }): Promise<void> =>
  new Promise((resolve) => Alert.alert(title, message, [{ text: closeLabel, onPress: () => resolve() }], { onDismiss: resolve }))
