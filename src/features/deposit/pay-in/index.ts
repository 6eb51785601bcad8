import { Redirect } from 'expo-router'
import { createElement } from 'react'
import type * as browser from './index.web'

const home = () => createElement(Redirect, { href: '/' })

const nothing: typeof browser = {
  DepositAddCardRouteScreen: home,
  DepositApplePayRouteScreen: home,
  DepositCardRouteScreen: home,
  DepositCryptoCardRouteScreen: home,
}

// These screens thank for money that nobody has paid. A phone's release must not hold them, as it holds no gallery.
export const { DepositAddCardRouteScreen, DepositApplePayRouteScreen, DepositCardRouteScreen, DepositCryptoCardRouteScreen } = __DEV__
  ? (require('./route-screens') as typeof browser)
  : nothing
