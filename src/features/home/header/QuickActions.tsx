/*
 * Draws the row of round actions below home's top part. One table gives their order, icons and
 * label keys; hidden ones are filtered out, and a press is led by its key to the matching handler.
 * An action without a handler still shows, but does nothing.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { ArrowUpRightIcon, PlusIcon, SwapIcon } from '@/icons'
import { CircleAction, useSinglePress } from '@/ui'
import { QUICK_ACTIONS_SLOT_HEIGHT } from '../slots'

/**
 * Kept as constants, so that the key type and the translation keys follow from this table.
 */
const ACTIONS = [
  { key: 'deposit', Icon: PlusIcon },
  { key: 'send', Icon: ArrowUpRightIcon },
  { key: 'swap', Icon: SwapIcon },
] as const

type QuickActionKey = (typeof ACTIONS)[number]['key']

type QuickActionsProps = {
  onDeposit?: () => void
  onSend?: () => void
  onSwap?: () => void
  hiddenActions?: readonly QuickActionKey[]
}

export function QuickActions({ onDeposit, onSend, onSwap, hiddenActions = [] }: QuickActionsProps) {
  const { t } = useTranslation()
  // One guard for all: a slip of the finger must not open two screens.
  const press = useSinglePress((key: QuickActionKey) => ({ deposit: onDeposit, send: onSend, swap: onSwap })[key]?.())
  const shown = ACTIONS.filter(({ key }) => !hiddenActions.includes(key))
  // The full row is split into equal shares. As soon as one action is hidden, the others gather in
  // the middle, 32 apart.
  const isFull = shown.length === ACTIONS.length
  return (
    <View style={[styles.row, !isFull && styles.centred]}>
      {shown.map(({ key, Icon }) => (
        <View key={key} style={isFull && styles.share}>
          <CircleAction Icon={Icon} label={t(`home.${key}`)} onPress={() => press(key)} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: QUICK_ACTIONS_SLOT_HEIGHT, paddingHorizontal: 24 },
  centred: { justifyContent: 'center', gap: 32 },
  share: { flex: 1 },
})
