// Modules run when they are first used. These listen, and must hear of everything from the start.
import '@/api/client/token-age'
import '@/platform/back-request'
import '@/session/passcode-right'
import '@/session/personal-files'
import '@/session/session-end'
import '@/wallet/session-telemetry'
import { useIsFocused } from 'expo-router'
import { useMe, USER_ME_QUERY_KEY, useEurUsdRate, type UserMe } from '@/api'
import { getCachedEurUsdRate } from '@/api/eur-usd-rate'
import { queryClient } from '@/api/query-client'
import { connectScreenFocus } from '@/api/screen-focus'
import { readAllAnew } from '@/api/use-refresh-balances'
import { connectMainCurrency } from '@/money/main-currency'
import { useAppLockStore, withoutAutoLock } from '@/session'
import { connectReadAnew } from '@/ui/failure/read-anew'
import { connectTabBar } from '@/ui/layout/tab-bar'
import { connectAppLock } from '@/ui/sheet/app-lock'
import { connectAutoLock } from '@/wallet/auto-lock'
import { useKeyboardCoversBottomBar, useTabBarOffset } from './tab-bar-visibility'

/** Hands the lower floors what they need from above. Nothing may be drawn before. */
export function connectFloors(): void {
  connectAppLock(useAppLockStore)
  connectAutoLock(withoutAutoLock)
  connectScreenFocus(useIsFocused)
  connectReadAnew(readAllAnew)
  connectTabBar({ useTabBarOffset, useKeyboardCoversBottomBar })
  connectMainCurrency({
    // The session gate fetches the record while somebody is signed in; here it is only read.
    useMe: () => useMe(false),
    useEurUsdRate,
    readMe: () => queryClient.getQueryData<UserMe>(USER_ME_QUERY_KEY),
    readEurUsdRate: getCachedEurUsdRate,
  })
}
