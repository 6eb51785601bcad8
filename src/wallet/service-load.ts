import { onlineManager } from '@tanstack/react-query'
import { currentAppState, onAppStateChange } from '@/platform/app-state'
import { REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { steadyNow } from '@/platform/steady-clock'
import { dynamicClient } from './client'

const TRY_AGAIN_AFTER_MS = 10_000

const { sdk } = dynamicClient

/** When the load under way began. */
let beganAt = steadyNow()
sdk.on('loadStateChanged', ({ status }) => {
  if (status === 'loading') beganAt = steadyNow()
})

const load = () => void sdk.retry().catch(() => {})

function loadIfFailed(): void {
  if (sdk.loadState.status === 'failed' && currentAppState() === 'active') load()
}

/** For somebody who waits for the service, or a line that is back. A load under way may only be slow, and is left alone until it has been silent for a minute. */
export function loadIfNeeded(): void {
  if (sdk.loadState.status === 'loading' && steadyNow() - beganAt >= REQUEST_LOST_AFTER_MS) load()
  else loadIfFailed()
}

/** What has failed is loaded again while the app is in front. Gives the way to end that. */
export function keepLoading(): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined
  const follow = () => {
    clearTimeout(timer)
    if (sdk.loadState.status === 'failed') timer = setTimeout(loadIfFailed, TRY_AGAIN_AFTER_MS)
  }
  // The first load may have failed before there was anybody to hear it.
  follow()
  sdk.on('loadStateChanged', follow)
  // Only browsers tell of the line.
  const stops = [onAppStateChange(loadIfFailed), onlineManager.subscribe((isOnline) => isOnline && loadIfNeeded())]
  return () => {
    clearTimeout(timer)
    sdk.off('loadStateChanged', follow)
    stops.forEach((stop) => stop())
  }
}
