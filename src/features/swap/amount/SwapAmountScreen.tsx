import { useCallback, useState } from 'react'
import { SwapAssetPicker } from '../picker/SwapAssetPicker'
import { ExchangeForm, ExchangeFormPlaceholder } from './ExchangeForm'
import { chooseAsset, useSwapPair, type Side } from './use-pair'

type SwapAmountScreenProps = { onBack: () => void; onReview: () => void }

export function SwapAmountScreen({ onBack, onReview }: SwapAmountScreenProps) {
  const { assets, pair, isUnread } = useSwapPair()
  const [{ side, openings }, setOpened] = useState<{ side: Side; openings: number }>({ side: 'from', openings: 0 })
  const [isPicking, setPicking] = useState(false)
  const pick = useCallback((next: Side) => {
    setOpened(({ openings: before }) => ({ side: next, openings: before + 1 }))
    setPicking(true)
  }, [])
  const choose = useCallback((id: string) => chooseAsset(side, id), [side])

  if (!pair) return <ExchangeFormPlaceholder isUnread={isUnread} onBack={onBack} />
  return (
    <>
      <ExchangeForm pair={pair} onBack={onBack} onReview={onReview} onPick={pick} />
      <SwapAssetPicker
        // Each opening starts afresh, while the last one still slides out as it was.
        key={openings}
        assets={assets}
        value={pair[side].id}
        initialTab={pair[side].assetClass}
        open={isPicking}
        onOpenChange={setPicking}
        onValueChange={choose}
      />
    </>
  )
}
