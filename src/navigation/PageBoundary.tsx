/*
 * Catches an error thrown while a page is drawn and puts a failure page in its place, from which
 * the page can be drawn again. Inside the tabs it adds one button that leads elsewhere, chosen by
 * climbing through the parent navigators. An `index` page directly beneath the tabs offers the
 * profile, and other pages in the tabs offer home. Outside the tabs there is no such button.
 */
import { useRouter } from 'expo-router'
import type { ReactNode } from 'react'
import { ScrollView } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { Button } from '@/ui'
import { Failure } from '@/ui/failure/Failure'
import { FailureBoundary } from '@/ui/failure/FailureBoundary'
import { colors } from '@/ui/tokens'
import { useTabBarOffset } from './tab-bar-visibility'
import { useLeaveFlow } from './use-leave-flow'

/** Where the pages of a stack lie. */
type Around = { getState: () => { type: string } | undefined; getParent: () => Around | undefined }

/**
 * A navigator that has no state yet counts as not being the tabs.
 */
const isTabs = (around: Around | undefined): boolean => around?.getState()?.type === 'tab'

/**
 * Climbs until it meets the tabs or runs out of parents: a page in a stack within the tabs is
 * found at the second step.
 */
const isInTabs = (around: Around | undefined): boolean => around !== undefined && (isTabs(around) || isInTabs(around.getParent()))

type PageBoundaryProps = { navigation: Around; name: string; children: ReactNode }

/** An error of drawing costs one page, from which people find their way. */
export const PageBoundary = ({ navigation, name, children }: PageBoundaryProps) => (
  <FailureBoundary
    place={name}
    otherwise={(drawAgain) => (
      <FailedPage drawAgain={drawAgain}>{isInTabs(navigation) && (name === 'index' && isTabs(navigation.getParent()) ? <ToProfile /> : <ToHome />)}</FailedPage>
    )}
  >
    {children}
  </FailureBoundary>
)

function FailedPage(failure: { drawAgain: () => void; children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets()
  // `flexGrow` centres a short message and still lets a long one scroll. The bottom padding adds
  // the tab bar's offset, so that the buttons do not end up beneath the bar.
  return (
    <ScrollView
      style={{ flex: 1, backgroundColor: colors.surface.primary }}
      contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', paddingHorizontal: 16, paddingTop: top + 16, paddingBottom: bottom + useTabBarOffset() + 16 }}
      alwaysBounceVertical={false}
    >
      <Failure {...failure} />
    </ScrollView>
  )
}

function ToHome() {
  const { t } = useTranslation()
  const leaveFlow = useLeaveFlow()
  return (
    <Button fullWidth variant="secondary" onPress={() => void leaveFlow('/')}>
      {t('home.title')}
    </Button>
  )
}

/** From home, the way to help and to signing out. */
function ToProfile() {
  const { t } = useTranslation()
  const router = useRouter()
  // Pushed on top, so going back returns to the failed page.
  return (
    <Button fullWidth variant="secondary" onPress={() => router.push('/profile')}>
      {t('createProfile.title')}
    </Button>
  )
}
