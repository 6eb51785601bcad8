export { AppStack } from './AppStack'
export { AppTabs } from './AppTabs'
export { authHeaderScreenOptions, authScreensWithHeader } from './auth-header'
export { AuthLayout } from './AuthLayout'
export { ComingSoonScreen, EarnScreen, InvestScreen, MoreScreen } from './ComingSoonScreen'
export { RootNavigatorFade, TabScreenFade } from './fades'
export { HomeLayout } from './HomeLayout'
export { redirectSystemPath } from './incoming-links'
export { rewritePayDeepLinkPath } from './pay-links'
export { PayLinkRoute } from './PayLinkRoute'
export { PlaceholderScreen } from './PlaceholderScreen'
export { RootLayout } from './RootLayout'
export { normalizeRouteParam } from './route-param'
export { SplashScreenController } from './SplashScreenController'
export { useKeyboardCoversBottomBar, useTabBarOffset, useTabBarVisibilityStore } from './tab-bar-visibility'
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
export { appTransitionDuration } from '@/ui/tokens/transition'
