/*
 * Lists three benefits of a card, which fade in and rise one after another as a shared progress
 * value runs to 1. Each row works out its own share of that progress on the UI thread, so the list
 * does not render again while it moves.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import Animated, { Extrapolation, interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { useTranslation } from '@/i18n'
import { CardIcon, LockIcon, WalletIcon } from '@/icons'
import { BENEFIT_ICON_SIZE, BenefitRow } from '@/ui'
import { CARD_CONTENT_FADE_START } from './use-card-landing'

const ROWS = [
  { Icon: CardIcon, name: 'spend' },
  { Icon: WalletIcon, name: 'wallet' },
  { Icon: LockIcon, name: 'freeze' },
] as const

/**
 * The rows start at 0.35, 0.45 and 0.55, and the last is whole at 0.95. A start later than 0.6
 * would leave a row faint at the end.
 */
const ROW_DELAY = 0.1
const ROW_FADE_SPAN = 0.4
const ROW_RISE = 12

type CardBenefitsProps = {
  /** From 0 to 1: the rows appear one after another. Without it they stand there. */
  progress?: SharedValue<number>
  variant?: 'spend' | 'verify'
}

export function CardBenefits({ progress, variant = 'spend' }: CardBenefitsProps) {
  const { t } = useTranslation()
  return (
    <View style={{ gap: 20, paddingHorizontal: 40 }}>
      {ROWS.map(({ Icon, name }, place) => {
        // Only the words change; the row keeps its icon, place and key.
        const benefit = name === 'spend' && variant === 'verify' ? 'instant' : name
        return (
          <AppearingRow key={name} progress={progress} start={CARD_CONTENT_FADE_START + ROW_DELAY * place}>
            <BenefitRow icon={<Icon size={BENEFIT_ICON_SIZE} />} title={t(`cards.benefits.${benefit}Title`)} subtitle={t(`cards.benefits.${benefit}Subtitle`)} />
          </AppearingRow>
        )
      })}
    </View>
  )
}

function AppearingRow({ progress, start, children }: { progress?: SharedValue<number>; start: number; children: ReactNode }) {
  const style = useAnimatedStyle(() => {
    // At a progress of 0.65 the second row is half shown: (0.65 - 0.45) / 0.4 = 0.5, so it stands
    // 6 below its place.
    const shown = interpolate(progress?.value ?? 1, [start, start + ROW_FADE_SPAN], [0, 1], Extrapolation.CLAMP)
    return { opacity: shown, transform: [{ translateY: (1 - shown) * ROW_RISE }] }
  })
  return <Animated.View style={style}>{children}</Animated.View>
}
