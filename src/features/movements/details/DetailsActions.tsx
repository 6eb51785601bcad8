/*
 * The buttons at the end of a movement's details: the chain explorer, the receipt and support. The
 * explorer address is worked out first, because whether it exists also decides if the receipt
 * button is shown. Support is there in every case.
 */
import { stablecoinFiat, type TransactionHistoryItem } from '@/api'
import { useTranslation } from '@/i18n'
import { DocIcon, SearchIcon } from '@/icons'
import { openAddress } from '@/platform/links-out'
import { logLine } from '@/platform/log'
import { DetailsStatGroup } from '@/ui'
import { solanaExplorerTxUrl } from '@/wallet/solana-network'
import { ActionRow } from '../ActionRow'
import { SupportRow } from './SupportRow'
import type { TransactionRowModel } from '../row-model'

type DetailsActionsProps = {
  entry: TransactionHistoryItem
  row: TransactionRowModel
  isNamed: boolean
  hasReceipt: boolean
  onReceipt: () => void
}

/** The chain's view of a movement, where it says more than the sheet does. */
function explorerAddress({ txSignature, token, type }: TransactionHistoryItem, isNamed: boolean): string | null {
  // The sheet is enough when the other side has a name, or when a stablecoin simply moved. A
  // stablecoin swap still gets its link unless it is named.
  const isTold = isNamed || (stablecoinFiat(token) && type !== 'swap')
  return !isTold && txSignature && !txSignature.startsWith('receive:') ? solanaExplorerTxUrl(txSignature) : null
}

/**
 * The press handler does not wait for the opening, so a failure has to be caught here; it goes to
 * the log and the sheet stays as it is.
 */
const unopened = (error: unknown) => logLine('[activity] nothing opens the address', error)

export function DetailsActions({ entry, row, isNamed, hasReceipt, onReceipt }: DetailsActionsProps) {
  const { t } = useTranslation()
  // Without a link the receipt button stays visible even if there is no receipt, but disabled.
  // With a link and no receipt it is left out, and moves to or from the card never have it.
  const explorer = explorerAddress(entry, isNamed)
  return (
    <DetailsStatGroup>
      {explorer && (
        <ActionRow
          icon={<SearchIcon size={20} />}
          title={t('activity.details.viewOnExplorer')}
          subtitle={t('activity.details.viewOnExplorerSubtitle')}
          onPress={() => void openAddress(explorer).catch(unopened)}
        />
      )}
      {!row.spendingBalanceMove && (hasReceipt || !explorer) && (
        <ActionRow
          icon={<DocIcon size={20} />}
          title={t('activity.details.viewReceipt')}
          subtitle={t('activity.details.viewReceiptSubtitle')}
          disabled={!hasReceipt}
          onPress={onReceipt}
        />
      )}
      <SupportRow id={entry.id} />
    </DetailsStatGroup>
  )
}
