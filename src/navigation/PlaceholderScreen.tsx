import { usePathname } from 'expo-router'
import { useTranslation } from '@/i18n'
import { UlveraIcon } from '@/icons'
import { EmptyState } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { colors } from '@/ui/tokens'
import { useGoBack } from './use-go-back'

/** Stands in for a screen that is still to come. */
export function PlaceholderScreen() {
  const { t } = useTranslation()
  const path = usePathname()
  const goBack = useGoBack()
  return (
    <AppScreenShell transparent onBack={path === '/' ? undefined : goBack}>
      <EmptyState pt={160} gap={20} icon={<UlveraIcon size={48} color={colors.text.tertiary} />} title={t('plans.comingSoon')} />
    </AppScreenShell>
  )
}
