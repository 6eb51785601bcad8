import { useState } from 'react'
import { BalanceBlock } from './BalanceBlock'
import { BalanceBreakdownDrawer } from './BalanceBreakdownDrawer'
import { useBalance } from './use-balance'

/** The total, which opens its parts. */
export function BalanceSection() {
  const { isLoading, total, breakdown } = useBalance()
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <BalanceBlock balance={total} isLoading={isLoading} onPress={() => setOpen(true)} />
      <BalanceBreakdownDrawer open={isOpen} onOpenChange={setOpen} total={total} breakdown={breakdown} />
    </>
  )
}
