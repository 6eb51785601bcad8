import { Pressable, StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { ArrowUpRightIcon, PlusIcon, SwapIcon } from '@/icons'
import { Text, useSinglePress } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'
import { QUICK_ACTIONS_SLOT_HEIGHT } from '../slots'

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
  const isFull = shown.length === ACTIONS.length
  return (
    <View style={[styles.row, !isFull && styles.centred]}>
      {shown.map(({ key, Icon }) => (
        <View key={key} style={[styles.action, isFull && styles.share]}>
          <Pressable
            role="button"
            aria-label={t(`home.${key}`)}
            onPress={() => press(key)}
            style={({ pressed }) => pressed && styles.pressed}
          >
            <Disc size={52} color={colors.surface.transparent}>
              <Icon size={32} />
            </Disc>
          </Pressable>
          <Text {...typographyStyles.footnoteMedium} color="$textSecondary" numberOfLines={1} aria-hidden>
            {t(`home.${key}`)}
          </Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: QUICK_ACTIONS_SLOT_HEIGHT, paddingHorizontal: 24 },
  centred: { justifyContent: 'center', gap: 32 },
  action: { alignItems: 'center', gap: 8 },
  share: { flex: 1 },
  pressed: { opacity: 0.5 },
})
