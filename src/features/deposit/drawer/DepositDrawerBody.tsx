/*
 * Wraps the shared drawer body for the deposit steps, supplying the safe-area inset, the close
 * action and the back action.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BottomDrawerBody } from '@/ui'
import type { BottomDrawerBodyProps } from '@/ui/drawer/BottomDrawerBody'
import { popDepositDrawerStep } from './drawer-store'
import { useExitDepositFlow } from './use-exit-deposit-flow'

/**
 * The three omitted props are filled in here, so a step cannot pass its own.
 */
type DepositDrawerBodyProps<Item> = Omit<BottomDrawerBodyProps<Item>, 'bottomInset' | 'onClose' | 'onBack'> & {
  /** The first step, with nothing to go back to. */
  root?: boolean
}

/** The frame of every step. */
export function DepositDrawerBody<Item>({ root = false, ...body }: DepositDrawerBodyProps<Item>) {
  const { bottom } = useSafeAreaInsets()
  const exit = useExitDepositFlow()
  // Close leaves the whole flow, while back takes one step off the stack; a root step gets no back
  // action at all.
  return <BottomDrawerBody {...body} bottomInset={bottom} onClose={exit} onBack={root ? undefined : popDepositDrawerStep} />
}
