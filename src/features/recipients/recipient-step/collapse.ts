/*
 * Binds one collapse configuration to both header styles, so that the hero and the compact header
 * answer to the same scroll positions and cannot drift apart.
 */
import type { SharedValue } from 'react-native-reanimated'
import { useCollapsingCompactHeaderStyle, useCollapsingHeroStyle, type CollapsingHeaderConfig } from '@/ui/layout'

const COLLAPSE: CollapsingHeaderConfig = { threshold: 180, fadeOffset: 48, translateY: -16 }

export const useRecipientHeroAnimatedStyle = (scrollY: SharedValue<number>) => useCollapsingHeroStyle(scrollY, COLLAPSE)

export const useRecipientCompactHeaderStyle = (scrollY: SharedValue<number>) => useCollapsingCompactHeaderStyle(scrollY, COLLAPSE)
