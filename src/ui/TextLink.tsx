import { linkKeys } from '@/platform/link-keys'
import { openAddress } from '@/platform/links-out'
import { logWarning } from '@/platform/log'
import { Text } from './Text'
import type { TypographyStyle } from './tokens/text-styles'

type TextLinkProps = { address: string; look: TypographyStyle; color?: '$textPrimary' | '$textSecondary'; children: string }

/** Words within a text that open a page outside the app. */
export function TextLink({ address, look, color = '$textSecondary', children }: TextLinkProps) {
  const open = () => void openAddress(address).catch((error) => logWarning('[links] no app for a document', error))
  return (
    <Text
      {...look}
      {...linkKeys(open)}
      role="link"
      color={color}
      textDecorationLine="underline"
      onPress={(event) => {
        // What the text stands in may take presses, too.
        event.stopPropagation()
        open()
      }}
    >
      {children}
    </Text>
  )
}
