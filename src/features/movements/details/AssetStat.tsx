import { TokenCircle } from '../icons'
import type { TransactionRowToken } from '../row-model'
import { StatValue } from '../StatValue'

/** A value with its token's small picture. */
export const AssetStat = ({ token, children }: { token?: TransactionRowToken; children: string }) => (
  <StatValue icon={token && <TokenCircle token={token} size={16} />}>{children}</StatValue>
)
