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

/** The SDK's own error is no help: it comes once, also for a load that is only slow, and outlives a later success. A page that has died still counts as loaded. */
function withLoadState(sdk: Sdk, mountAnew: (wasSilent: boolean) => void): WalletService['sdk'] {
  let state: LoadState = { status: 'loading' }
  const { emit, on, off } = eventSource<SdkEvents>()
  const change = (next: LoadState) => {
    state = next
    emit('loadStateChanged', next)
  }
  const fail = (message: string) => change({ status: 'failed', error: { message } })
  sdk.on('loadedChanged', (loaded) => {
    emit('loadedChanged', loaded)
    change({ status: loaded ? 'ready' : 'loading' })
  })
  onServicePageFailed(fail)
  // The page itself may tell that it cannot start.
  sdk.on('error', (failure) => state.status === 'loading' && failure && !(failure instanceof WebViewFailedToLoadError) && fail(failure.message))

  return {
    get loaded() {
      return sdk.loaded
    },
    get error() {
      return sdk.error
    },
    get loadState() {
      return state
    },
    waitForReady: sdk.waitForReady,
    async retry() {
      const wasSilent = state.status === 'loading'
      change({ status: 'loading' })
      mountAnew(wasSilent)
    },
    on,
    off,
  }
}

/**
 * Loads the service's web app anew without drawing what is around it again. Where its page takes longer than 20 s to start,
 * the SDK would load it without what it has stored, and a slow line would sign people out. So it may only after a silent load.
 */
function remountable(SdkWebView: ComponentType<{ disableRecovery?: boolean }>) {
  let mountAnew = (_wasSilent: boolean) => {}
  function WebView() {
    const [{ count, wasSilent }, setMount] = useState({ count: 0, wasSilent: false })
    useEffect(() => {
      mountAnew = (wasSilent) => setMount(({ count }) => ({ count: count + 1, wasSilent }))
    }, [])
    return createElement(SdkWebView, { key: count, disableRecovery: !wasSilent })
  }
  return { WebView, mountAnew: (wasSilent: boolean) => mountAnew(wasSilent) }
}
