import './buffer-global'
import { createClient } from '@dynamic-labs/client'
import { ReactNativeExtension, WebViewFailedToLoadError } from '@dynamic-labs/react-native-extension'
import { SolanaExtension } from '@dynamic-labs/solana-extension'
import { createElement, useEffect, useState, type ComponentType } from 'react'
import { eventSource } from './event-source'
import { onServicePageFailed } from './service-web-view'
import type { LoadState, SdkEvents, WalletService, WalletServiceOptions } from './wallet-service-surface'
import { sponsorTransaction } from './wallet-service-rest'

export type * from './wallet-service-surface'

export function createWalletService({ environmentId, appName, appLogoUrl, appOrigin, solanaNetwork }: WalletServiceOptions): WalletService {
  const client = createClient({
    environmentId,
    appName,
    appLogoUrl,
    deviceRegistrationModal: { enabled: false },
    solNetworks: [solanaNetwork],
    useMetamaskSdk: false,
  })
    .extend(ReactNativeExtension({ appOrigin, webviewDebuggingEnabled: false }))
    .extend(SolanaExtension())

  const { sdk, wallets, passkeys, solana, ui } = client
  const { WebView, mountAnew } = remountable(client.reactNative.WebView)

  return {
    // The SDK's user is the app's, but its type leaves the id open.
    auth: client.auth as WalletService['auth'],
    sdk: withLoadState(sdk, mountAnew),
    wallets,
    passkeys,
    solana,
    ui,
    reactNative: { WebView },
    rest: { sponsorTransaction },
  }
}

type Sdk = ReturnType<typeof createClient>['sdk']

/** The SDK's own error is no help: it comes once, also for a load that is only slow, and outlives a later success. */
function withLoadState(sdk: Sdk, mountAnew: () => void): WalletService['sdk'] {
  let error: LoadState['error']
  const state = (): LoadState => {
    if (sdk.loaded) return { status: 'ready' }
    return error ? { status: 'failed', error } : { status: 'loading' }
  }
  const { emit, on, off } = eventSource<SdkEvents>()
  const change = (next?: LoadState['error']) => {
    error = next
    emit('loadStateChanged', state())
  }
  sdk.on('loadedChanged', (loaded) => {
    emit('loadedChanged', loaded)
    change()
  })
  onServicePageFailed((message) => change({ message }))
  // The page itself may tell that it cannot start.
  sdk.on('error', (failure) => failure && !(failure instanceof WebViewFailedToLoadError) && change({ message: failure.message }))

  return {
    get loaded() {
      return sdk.loaded
    },
    get error() {
      return sdk.error
    },
    get loadState() {
      return state()
    },
    waitForReady: sdk.waitForReady,
    async retry() {
      change()
      mountAnew()
    },
    on,
    off,
  }
}

/** Loads the service's web app anew without drawing what is around it again. */
function remountable(SdkWebView: ComponentType) {
  let mountAnew = () => {}
  function WebView() {
    const [mount, setMount] = useState(0)
    useEffect(() => {
      mountAnew = () => setMount((count) => count + 1)
    }, [])
    return createElement(SdkWebView, { key: mount })
  }
  return { WebView, mountAnew: () => mountAnew() }
}
