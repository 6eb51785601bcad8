import { useSupportedTokens } from '@/api'
import { TokenLogo } from '@/features/movements/icons'
import { tokenLogo } from '@/icons'
import { Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'

/** A token by its logo, and by the beginning of its symbol where there is none. */
export function TokenAddressIcon({ symbol }: { symbol: string }) {
  const { data: tokens } = useSupportedTokens()
  const uri = tokens?.find((token) => token.symbol === symbol)?.iconUrl
  if (tokenLogo(symbol) || uri) return <TokenLogo symbol={symbol} uri={uri} size={40} />
  return (
    <Disc size={40} color={colors.surface.transparent}>
      <Text {...typographyStyles.caption2Emphasized} color="$textSecondary">
        {symbol.slice(0, 4)}
      </Text>
    </Disc>
  )
}
