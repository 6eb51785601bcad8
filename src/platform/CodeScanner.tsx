import { useMemo, useState, useSyncExternalStore } from 'react'
import { StyleSheet } from 'react-native'
import { Camera } from 'react-native-vision-camera'
import { useBarcodeScannerOutput, type TargetBarcodeFormat } from 'react-native-vision-camera-barcode-scanner'
import { currentAppState, onAppStateChange } from './app-state'
import { logLine } from './log'

type CodeScannerProps = {
  torch: boolean
  /** Comes again and again while the code is in sight. */
  onRead: (text: string) => void
}

const QR_ONLY: TargetBarcodeFormat[] = ['qr-code']

const onError = (error: Error) => logLine('[scanner] camera', error)

/** Fills its parent with what the back camera sees, and reads QR codes in it. Needs the permission for the camera. */
export function CodeScanner({ torch, onRead }: CodeScannerProps) {
  const isInFront = useSyncExternalStore(onAppStateChange, currentAppState) === 'active'
  // A camera that starts puts the torch out, so the torch comes after it.
  const [isRunning, setRunning] = useState(false)
  const codes = useBarcodeScannerOutput({
    barcodeFormats: QR_ONLY,
    onBarcodeScanned: (read) => read.forEach(({ rawValue }) => rawValue && onRead(rawValue)),
    onError,
  })
  const outputs = useMemo(() => [codes], [codes])
  return (
    <Camera
      style={StyleSheet.absoluteFill}
      device="back"
      isActive={isInFront}
      outputs={outputs}
      torchMode={torch && isRunning ? 'on' : 'off'}
      onStarted={() => setRunning(true)}
      onStopped={() => setRunning(false)}
      onError={onError}
    />
  )
}
