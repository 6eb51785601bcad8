/*
 * Lists what there is to tell about a movement that is neither a swap nor a card move. The lines
 * about amounts come ready from `amountRows`; the balance, recipient, network and category follow
 * from the token and the direction. It keeps no state, and copying an address is left to the
 * caller through `onCopy`.
 */
import { View } from 'react-native'
import { stablecoinFiat, type TransactionHistoryItem } from '@/api'
import { useTranslation } from '@/i18n'
import { ArrowDownLeftIcon, ArrowUpRightIcon, CopyIcon } from '@/icons'
import { DetailsStatGroup, DetailsStatRow, TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { SOLANA_NETWORK } from '@/wallet/solana-network'
import { shortenAddress } from '../counterparty'
import { amountRows } from '../fees'
import type { TransactionRowModel } from '../row-model'
import { StatValue } from '../StatValue'
import { AssetStat } from './AssetStat'

type TransferDetailsProps = {
  entry: TransactionHistoryItem
  row: TransactionRowModel
  /** The other side is somebody whom the person knows by more than an address. */
  isNamed: boolean
  onCopy: (address: string) => void
}

export function TransferDetails({ entry, row, isNamed, onCopy }: TransferDetailsProps) {
  const { t } = useTranslation()
  const { receipt, token } = entry
  const { isPositive, rail, tokens, counterpartyAddress } = row
  // Decides two lines: USDC is named by its money, USD, and gets no network line, while SOL is
  // named by its token and shows the network.
  const fiat = stablecoinFiat(token)
  // A payout's rate is held back here but printed on the receipt, since `fiatReceiptRows` asks for
  // it. Must agree with the `isPayout` that the popup hands to the status section.
  const isPayout = rail === 'bank' && !isPositive
  const Arrow = isPositive ? ArrowDownLeftIcon : ArrowUpRightIcon
  // Amount lines use their label as key, so two of them must not share one. The recipient line
  // needs an address, outgoing money, no bank and nobody named; an incoming movement never shows
  // the sender's address here.
  return (
    <DetailsStatGroup>
      {amountRows(entry, receipt, t, { withRate: !isPayout }).map(({ label, value }) => (
        <DetailsStatRow key={label} label={label} value={value} />
      ))}
      <DetailsStatRow
        label={t(isPositive ? 'activity.details.receivedInto' : 'activity.details.paidFrom')}
        value=""
        trailing={<AssetStat token={tokens[0]}>{t('activity.details.balance', { currency: fiat?.code ?? token })}</AssetStat>}
      />
      {counterpartyAddress && !isPositive && rail !== 'bank' && !isNamed ? (
        <DetailsStatRow label={t('activity.details.recipient')} value="" trailing={<CopyableAddress address={counterpartyAddress} onCopy={onCopy} />} />
      ) : null}
      {fiat ? null : <DetailsStatRow label={t('activity.details.network')} value={SOLANA_NETWORK.name} />}
      <DetailsStatRow
        label={t('activity.details.category')}
        value=""
        trailing={
          <StatValue icon={<Arrow size={20} color={colors.text.primary} />}>
            {t(isPositive ? 'activity.details.categoryDeposit' : 'activity.details.categoryTransfer')}
          </StatValue>
        }
      />
    </DetailsStatGroup>
  )
}

/**
 * Shows a short form such as "7xKX…bD5j" but passes on the whole address, since the visible text
 * would be useless as a destination.
 */
function CopyableAddress({ address, onCopy }: { address: string; onCopy: (address: string) => void }) {
  const { t } = useTranslation()
  return (
    <TapArea accessibilityLabel={t('activity.details.recipient')} onPress={() => onCopy(address)}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <Text {...typographyStyles.subheadlineMedium} color="$textPrimary">
          {shortenAddress(address)}
        </Text>
        <CopyIcon size={16} />
      </View>
    </TapArea>
  )
}
