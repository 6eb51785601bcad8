/*
 * Shows a "coming soon" notice inside the app's usual screen shell. At `/` it offers neither back
 * nor close, since close would by default lead to that same place.
 */
import { useLocalSearchParams, usePathname } from 'expo-router'
import { useTranslation } from '@/i18n'
import { UlveraIcon } from '@/icons'
import { EmptyState } from '@/ui'
import { AppHeaderCloseButton } from '@/ui/header-buttons'
import { AppScreenShell } from '@/ui/layout'
import { colors } from '@/ui/tokens'
import { normalizeRouteParam } from './route-param'
import { useGoBack } from './use-go-back'
import { useLeaveFlow } from './use-leave-flow'

/** Stands in for a screen that is still to come. Close leads home, or to the address in `returnTo`. */
export function PlaceholderScreen() {
  const { t } = useTranslation()
  const path = usePathname()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const returnTo = normalizeRouteParam(useLocalSearchParams().returnTo)
  // Accepts only a path with exactly one slash in front: `/send` is kept, while `send`, `//send`
  // and a missing value all become `/`. Two slashes would begin an address on another host.
  const target = returnTo && /^\/(?!\/)/.test(returnTo) ? returnTo : '/'
  return (
    <AppScreenShell
      transparent
      onBack={path === '/' ? undefined : goBack}
      headerRight={path === '/' ? undefined : <AppHeaderCloseButton onPress={() => leaveFlow(target)} />}
    >
      <EmptyState pt={160} gap={20} icon={<UlveraIcon size={48} color={colors.text.tertiary} />} title={t('plans.comingSoon')} />
    </AppScreenShell>
  )
}
