/*
 * Lets a person scan a code or show their own, on one tab or on two. The chosen tab, together with
 * whether the screen is in view, decides if the camera permission is wanted and if the camera
 * runs; the layout is made transparent while scanning is granted. What the camera reads goes
 * through a hook on its way to the caller. The person's own tag yields the link on which the code
 * and both share buttons depend.
 */
import { useIsFocused } from 'expo-router'
import { useState } from 'react'
import { View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { isUnread, useMe } from '@/api'
import { useTranslation } from '@/i18n'
import { FlashIcon, ShareIcon } from '@/icons'
import { buildDepositQrLink } from '@/navigation/pay-links'
import { CodeScanner } from '@/platform/CodeScanner'
import { shareText } from '@/platform/shared-text'
import { useAppLockStore } from '@/session'
import { Button, Overlay } from '@/ui'
import { AppHeaderCircleButton } from '@/ui/header-buttons'
import { useSidewaysSwipe } from '@/ui/hooks'
import { colors } from '@/ui/tokens'
import { ProfileScreenLayout } from '../frame'
import { useAccountTexts } from '../record'
import { QR_FOCAL_TOP } from './focal-square'
import { ProfileQrReceiveBody } from './ProfileQrReceiveBody'
import { ProfileQrScanBody } from './ProfileQrScanBody'
import { ProfileQrTabSwitch, type QrTab } from './ProfileQrTabSwitch'
import { TabBody } from './TabBody'
import { useCameraPermission } from './use-camera-permission'
import { useOneScan } from './use-one-scan'

type ProfileQrScreenProps = {
  onClose: () => void
  /** Receives the tag in one of the app's own pay links, and any other text as it stands in the code. */
  onScanned: (text: string) => void
  /**
   * A single tab takes away the switch and turns sideways swiping off.
   */
  mode?: QrTab | 'both'
  /** With both tabs only. */
  initialTab?: QrTab
  scanTitle?: string
}

/** The person's tag as it is shown, nothing while it is unknown, and the address at which they can be paid. */
function useOwnPayLink(): { tag?: string; paymentLink?: string } {
  const { handle } = useAccountTexts()
  return handle ? { tag: handle, paymentLink: handle.startsWith('@') ? buildDepositQrLink(handle) : undefined } : {}
}

export function ProfileQrScreen({ onClose, onScanned, mode = 'both', initialTab = 'send', scanTitle }: ProfileQrScreenProps) {
  const { t } = useTranslation()
  // A single mode overrides initialTab. The state takes its value at the first render only, so a
  // mode that changes later does not move the tab.
  const [tab, setTab] = useState(mode === 'both' ? initialTab : mode)
  const [torch, setTorch] = useState(false)
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  // Another screen in front or a locked app both count as unseen: the camera is then taken down
  // and its permission is not wanted.
  const isSeen = useIsFocused() && !isLocked
  const isScanning = tab === 'send'
  const granted = useCameraPermission(isScanning && isSeen)
  const read = useOneScan(onScanned)
  const { tag, paymentLink } = useOwnPayLink()
  const isMissing = isUnread(useMe())

  const share = () => {
    if (paymentLink) void shareText(t('profile.qr.shareMessage', { link: paymentLink }))
  }
  // Step 1 leads to 'receive' and the other way to 'send'. The tab is set rather than toggled, so
  // another swipe in the same direction changes nothing.
  const pan = useSidewaysSwipe(mode === 'both', (step) => setTab(step === 1 ? 'receive' : 'send'))

  const flashButton = (
    <AppHeaderCircleButton accessibilityLabel={t('profile.qr.flash')} onPress={() => setTorch(!torch)}>
      <FlashIcon size={20} color={torch ? colors.text.primary : colors.text.secondary} />
    </AppHeaderCircleButton>
  )
  const shareButton = (
    <AppHeaderCircleButton accessibilityLabel={t('profile.qr.share')} onPress={share}>
      <ShareIcon size={20} />
    </AppHeaderCircleButton>
  )
  // May come out as false or undefined, which is why the layout gets it with a fallback to
  // undefined. With mode 'receive' it stays empty, since sharing has its button in the footer
  // there.
  const headerRight = isScanning ? granted && flashButton : mode === 'both' && paymentLink && shareButton

  return (
    <View style={{ flex: 1 }}>
      {isScanning && isSeen && granted && (
        <Overlay>
          <CodeScanner torch={torch} onRead={read} />
        </Overlay>
      )}
      <GestureDetector gesture={pan} touchAction="pan-y">
        <View style={{ flex: 1 }}>
          <ProfileScreenLayout
            scrollable={false}
            transparent={isScanning && granted}
            onClose={onClose}
            headerRight={headerRight || undefined}
            footer={
              mode === 'both' ? (
                <ProfileQrTabSwitch value={tab} onChange={setTab} />
              ) : mode === 'receive' ? (
                <Button fullWidth disabled={!paymentLink} onPress={share}>
                  {t('profile.qr.share')}
                </Button>
              ) : undefined
            }
          >
            {mode !== 'receive' && (
              <TabBody shown={isScanning} side="left">
                <ProfileQrScanBody granted={granted} focalTop={QR_FOCAL_TOP} title={scanTitle} />
              </TabBody>
            )}
            {mode !== 'send' && (
              <TabBody shown={!isScanning} side="right">
                <ProfileQrReceiveBody {...{ tag, paymentLink, isMissing }} focalTop={QR_FOCAL_TOP} />
              </TabBody>
            )}
          </ProfileScreenLayout>
        </View>
      </GestureDetector>
    </View>
  )
}
