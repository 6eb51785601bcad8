import type { TextStyle } from 'react-native'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

type AddressWarningProps = {
  /** Around the asset and the network: "Send only", "on the", "to this address." */
  words: [before: string, between: string, after: string]
  asset: string
  network: string
  textAlign?: TextStyle['textAlign']
}

/** What a deposit address takes. The names that matter stand out. */
export const AddressWarning = ({ words: [before, between, after], asset, network, textAlign }: AddressWarningProps) => (
  <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign={textAlign}>
    {before} <Accent>{asset}</Accent> {between} <Accent>{network}</Accent> {after}
  </Text>
)

const Accent = ({ children }: { children: string }) => (
  <Text {...typographyStyles.subheadlineRegular} color="$accentBlue">
    {children}
  </Text>
)
