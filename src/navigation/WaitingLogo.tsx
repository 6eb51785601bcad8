/*
 * Lays the stall dots over the splash logo and adds a message beneath it when the wait is silent.
 * The dots decide for themselves when to appear, so the stall is passed on at all times.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import type { BootStall } from '@/session'
import { MissingPart } from '@/ui'
import { spacingTokens } from '@/ui/tokens'
import { SplashScreen } from './SplashScreen'
import { StallDots } from './StallDots'

type Props = {
  stall: BootStall
  /** People are told why they wait. */
  isSilent: boolean
  onAnimationDone?: () => void
}

/** Stands where nobody knows yet which page comes next. */
export function WaitingLogo({ stall, isSilent, onAnimationDone }: Props) {
  const { t } = useTranslation()
  return (
    <>
      <SplashScreen onAnimationDone={onAnimationDone} />
      <StallDots stall={stall} />
      {isSilent && (
        <View style={BELOW_LOGO}>
          <MissingPart text={t('dynamic.errors.serviceUnreachable')} />
        </View>
      )}
    </>
  )
}

/**
 * The box begins at half the height, and its padding puts the message 72 below the middle.
 */
const BELOW_LOGO = { position: 'absolute', top: '50%', left: 0, right: 0, paddingTop: 72, paddingHorizontal: spacingTokens.screenPadding } as const
