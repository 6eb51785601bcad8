/*
 * Draws the round buttons at the right of home's header and leaves their presses to the caller.
 * They differ in what happens without a handler: the portfolio button opens its own route, and the
 * activity button is disabled. The row passes each optional handler on as it is, so these defaults
 * are decided in the buttons.
 */
import { useRouter } from 'expo-router'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { BarChartIcon, GlobeIcon, QrCodeIcon } from '@/icons'
import { APP_HEADER_ICON_SIZE, AppHeaderCircleButton } from '@/ui/header-buttons'

export const homeHeaderLayout = { actionsGap: 12 } as const

type Action = { onPress?: () => void }

export function HomeHeaderPortfolioButton({ onPress }: Action) {
  const router = useRouter()
  // A given handler replaces the navigation; the two never run together.
  return (
    <AppHeaderCircleButton accessibilityLabel={useTranslation().t('a11y.portfolio')} onPress={onPress ?? (() => router.push('/portfolio'))}>
      <GlobeIcon size={APP_HEADER_ICON_SIZE} />
    </AppHeaderCircleButton>
  )
}

/**
 * Being disabled follows from the missing handler, so a caller turns the button on just by passing
 * one.
 */
export const HomeHeaderActivityButton = ({ onPress }: Action) => (
  <AppHeaderCircleButton accessibilityLabel={useTranslation().t('portfolio.activityTitle')} onPress={onPress} disabled={!onPress}>
    <BarChartIcon size={APP_HEADER_ICON_SIZE} />
  </AppHeaderCircleButton>
)

export const HomeHeaderScanButton = ({ onPress }: Action) => (
  <AppHeaderCircleButton accessibilityLabel={useTranslation().t('send.recipient.scan')} onPress={onPress}>
    <QrCodeIcon size={APP_HEADER_ICON_SIZE} />
  </AppHeaderCircleButton>
)

export type HomeHeaderActionsProps = { onPortfolioPress?: () => void; onActivityPress?: () => void; onScanPress?: () => void }

/**
 * With box-none the row itself takes no touches, and the gaps between the buttons let them through
 * to what lies behind.
 */
export const HomeHeaderActions = ({ onPortfolioPress, onActivityPress, onScanPress }: HomeHeaderActionsProps) => (
  <View pointerEvents="box-none" style={{ flexDirection: 'row', gap: homeHeaderLayout.actionsGap }}>
    <HomeHeaderPortfolioButton onPress={onPortfolioPress} />
    <HomeHeaderActivityButton onPress={onActivityPress} />
    <HomeHeaderScanButton onPress={onScanPress} />
  </View>
)
