/*
 * Reads the balance once and gives the same figures to the block and to the drawer, so the two
 * cannot differ. Pressing the block opens the drawer.
 */
import { useState } from 'react'
import { BalanceBlock } from './BalanceBlock'
import { BalanceBreakdownDrawer } from './BalanceBreakdownDrawer'
import { useBalance } from './use-balance'

/** The total, which opens its parts. */
export function BalanceSection() {
  const { total, missing, breakdown } = useBalance()
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <BalanceBlock balance={total} missing={missing} onPress={() => setOpen(true)} />
      <BalanceBreakdownDrawer open={isOpen} onOpenChange={setOpen} total={total} missing={missing} breakdown={breakdown} />
    </>
  )
}
