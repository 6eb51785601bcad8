export { AppStack } from './AppStack'
export { AppTabs } from './AppTabs'
export { authHeaderScreenOptions, authScreensWithHeader } from './auth-header'
export { AuthLayout } from './AuthLayout'
export { ComingSoonScreen, EarnScreen, InvestScreen, MoreScreen } from './ComingSoonScreen'
export { RootNavigatorFade, TabScreenFade } from './fades'
export { HomeLayout } from './HomeLayout'
export { PrivacyCover } from './PrivacyCover'
export { buildDepositQrLink, parseDepositQrLink, rewritePayDeepLinkPath, WEB_ORIGIN } from './pay-links'
export { LEGAL_LINKS } from './legal-links'
export { RootLayout } from './RootLayout'
export { normalizeRouteParam } from './route-param'
export { SplashScreen } from './SplashScreen'
export { SplashScreenController } from './SplashScreenController'
export { StallDots } from './StallDots'
export { StartRedirect } from './StartRedirect'
export { openSupportMail, SUPPORT_EMAIL } from './support-mail'
export { useHiddenTabBar, useKeyboardCoversBottomBar, useTabBarOffset, useTabBarVisibilityStore } from './tab-bar-visibility'
export { TAB_BAR_HEIGHT } from './tab-items'
export { TabGroupLayout } from './TabGroupLayout'
export { appNavigationTheme } from './theme'
export {
  APP_HEADER_CIRCLE_BUTTON_SIZE,
  APP_HEADER_ICON_SIZE,
  AppHeaderBackButton,
  AppHeaderCircleButton,
  AppHeaderCloseButton,
  HEADER_BACKDROP_BLUR_INTENSITY,
} from '@/ui/header-buttons'
export { useBackRules } from './use-back-rules'
export { useGoBack } from './use-go-back'
export { useInFrontCheck } from './use-in-front-check'
export { useLeaveFlow } from './use-leave-flow'
export { useOnceInFront } from './use-once-in-front'
export { useReplacePage } from './use-replace-page'
export { useReplaceSteps } from './use-replace-steps'
export { useRouteParams } from './use-route-params'
export { WaitingLogo } from './WaitingLogo'
export { appTransitionDuration } from '@/ui/tokens/transition'
