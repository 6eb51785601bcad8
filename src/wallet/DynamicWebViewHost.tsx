import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import type { LoadState } from '@/platform/wallet-service'
import { dynamicClient } from './client'
import { keepLoading } from './service-load'
import { noteSessionTrouble } from './session-telemetry'

const { WebView } = dynamicClient.reactNative

function noteFailedLoad({ status, error, phase }: LoadState) {
  if (status === 'failed') noteSessionTrouble('webview_load_failed', error?.message ?? phase)
}

/** The service's web app lives in here, off-screen but with a real size. Whatever unmounts it ends every call under way. */
export function DynamicWebViewHost() {
  useEffect(() => {
    const { sdk } = dynamicClient
    // The first load may have failed before there was anybody to hear it.
    noteFailedLoad(sdk.loadState)
    sdk.on('loadStateChanged', noteFailedLoad)
    const stop = keepLoading()
    return () => {
      sdk.off('loadStateChanged', noteFailedLoad)
      stop()
    }
  }, [])

  return (
    <View style={styles.offScreen} pointerEvents="none" aria-hidden accessibilityElementsHidden importantForAccessibility="no-hide-descendants">
      <WebView />
    </View>
  )
}

const styles = StyleSheet.create({
  offScreen: { position: 'absolute', top: 0, left: -10000, width: 400, height: 800, opacity: 0, overflow: 'hidden', zIndex: -1, elevation: 0 },
})
