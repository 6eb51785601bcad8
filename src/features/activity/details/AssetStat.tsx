/*
 * Sets a small picture beside a value: the flag if the token has a country code, otherwise its
 * logo.
 */
import { tokenLogo } from '@/icons'
import { CountryFlag } from '@/ui'
import { TokenLogo } from '../icons'
import type { TransactionRowToken } from '../row-model'
import { StatValue } from '../StatValue'

/** A value with its token's small picture. */
export const AssetStat = ({ token, children }: { token?: TransactionRowToken; children: string }) => (
  <StatValue icon={token && smallIcon(token)}>{children}</StatValue>
)

function smallIcon({ countryCode, symbol, logoUrl }: TransactionRowToken) {
  if (countryCode) return <CountryFlag isoCode={countryCode} size={16} />
  // Without a known logo or a `logoUrl` there is no icon at all.
  return tokenLogo(symbol) || logoUrl ? <TokenLogo symbol={symbol} uri={logoUrl} size={16} /> : undefined
}
