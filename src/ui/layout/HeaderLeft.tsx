import { View } from 'react-native'
import { APP_HEADER_CIRCLE_BUTTON_SIZE, AppHeaderBackButton, AppHeaderCloseButton } from '../header-buttons'

/** Keeps a header's row in balance where a button is missing. */
export function HeaderSpace() {
  return <View style={{ width: APP_HEADER_CIRCLE_BUTTON_SIZE }} />
}

export function HeaderLeft({ onBack, onClose, blur }: { onBack?: () => void; onClose?: () => void; blur?: boolean }) {
  if (onClose) return <AppHeaderCloseButton onPress={onClose} blur={blur} />
  if (onBack) return <AppHeaderBackButton onPress={onBack} blur={blur} />
  return <HeaderSpace />
}
