import type { RefreshControlProps } from 'react-native'
import { RefreshControl } from '@/platform/RefreshControl'
import { colors } from '../tokens/palette'

/** `progressViewOffset` is the height of the header, below which the spinner turns. */
export function ScreenRefreshControl(props: RefreshControlProps) {
  return <RefreshControl tintColor={colors.text.secondary} colors={[colors.text.primary]} progressBackgroundColor={colors.surface.secondary} {...props} />
}
