/*
 * Reads the SOL balance of the current wallet and gives it to a component as a decimal string. The
 * address comes from useDynamic, so a changed wallet list can start a new read, and each result is
 * stored with its address.
 */
import { useEffect, useState } from 'react'
import { formatAmountToDecimalString, money } from '@/money'
import { loadSolana } from '@/platform/solana'
import { dynamicClient } from './client'
import { useDynamic } from './use-dynamic'
import { findSolWallet } from './wallet-unlock'

const SOL_DECIMALS = 9

/** The wallet's SOL as the chain has it, read once for each wallet; null until then. */
export function useSolanaBalance(): string | null {
  const address = findSolWallet(useDynamic().wallets.userWallets)?.address
  const [read, setRead] = useState<{ address: string; balance: string }>()

  useEffect(() => {
    if (!address) return
    let isWanted = true
    // A failed read is dropped: the balance stays null until the address changes or the component
    // mounts again.
    void readBalance(address).then(
      (balance) => isWanted && setRead({ address, balance }),
      () => {},
    )
    return () => void (isWanted = false)
  }, [address])

  // Just after a switch the state still holds the former wallet's balance, which must not show
  // under the new address.
  return read && read.address === address ? read.balance : null
}

async function readBalance(address: string): Promise<string> {
  const { PublicKey } = await loadSolana()
  const lamports = await dynamicClient.solana.getConnection('confirmed').getBalance(new PublicKey(address))
  // 1,500,000,000 lamports become 1.5 before formatting.
  return formatAmountToDecimalString(money(lamports).shiftedBy(-SOL_DECIMALS), SOL_DECIMALS)
}
