/*
 * Shows the deposit address cards in their variants: with an address, with none yet, with and
 * without a tag, and with a range of token icons.
 */
import { DepositAddressCard, DepositAddressTagCard, TokenAddressIcon } from '@/features/deposit/address'
import { copyText } from '@/ui'
import { Sample, Samples, SideBySide } from '../Samples'

const ADDRESS = '7xKXtg2CW87d97TXJSDpbD5jBkheTqA83TZRuJosgAsU'

export default function DepositAddresses() {
  // Shared by both address samples, which differ only in the address: a string or null. The tag
  // card is separate and copies "104882771" without the spaces it shows; the one without a tag
  // gets no copy handler.
  const card = { icon: <TokenAddressIcon symbol="USDC" />, title: 'USDC', subtitle: 'Solana Network', onCopy: copyText, copyAccessibilityLabel: 'Copy address' }
  return (
    <Samples>
      <Sample title="An address, with and without a tag to name beside it">
        <DepositAddressCard {...card} address={ADDRESS} />
        <DepositAddressTagCard label="Destination tag" value="104 882 771" onCopy={() => copyText('104882771')} />
        <DepositAddressTagCard label="Destination tag" value="No tag required" />
      </Sample>
      <Sample title="No address yet">
        <DepositAddressCard {...card} address={null} />
      </Sample>
      <Sample title="Tokens by flag, by logo, and by the beginning of their symbols">
        <SideBySide>
          {['USDC', 'EURC', 'SOL', 'GOLD', 'PEBBLE', 'NEW'].map((symbol) => (
            <TokenAddressIcon key={symbol} symbol={symbol} />
          ))}
        </SideBySide>
      </Sample>
    </Samples>
  )
}
