import './buffer-global'
import { createClient } from '@dynamic-labs/client'
import { ReactNativeExtension } from '@dynamic-labs/react-native-extension'
import { SolanaExtension } from '@dynamic-labs/solana-extension'
import { createElement, useEffect, useState, type ComponentType } from 'react'
import { eventSource } from './event-source'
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

/** The SDK knows whether it has loaded and what went wrong; an old error outlives a later success. */
function withLoadState(sdk: Sdk, mountAnew: () => void): WalletService['sdk'] {
  const state = (): LoadState => {
    if (sdk.loaded) return { status: 'ready' }
    return sdk.error ? { status: 'failed', error: { message: sdk.error.message } } : { status: 'loading' }
  }
  const { emit, on, off } = eventSource<SdkEvents>()
  sdk.on('loadedChanged', (loaded) => {
    emit('loadedChanged', loaded)
    emit('loadStateChanged', state())
  })
  sdk.on('error', () => emit('loadStateChanged', state()))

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
    retry: async () => mountAnew(),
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
