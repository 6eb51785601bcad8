/*
 * Draws the controls of the camera page: the shutter with a picker on either side, and the torch
 * button, which the page places on its own. They share one pressable wrapper for label, selection
 * and dimming. Taking and picking are left to the callbacks, while the torch is switched here,
 * directly on the camera behind the ref.
 */
import { useState, type ReactNode, type RefObject } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { DocIcon, FlashIcon, GalleryIcon } from '@/icons'
import type { CaptureCameraControls } from '@/platform/CaptureCamera'
import { TapArea } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors } from '@/ui/tokens'

/**
 * Also the width of the empty place of a missing picker; if the two differed, the shutter would
 * leave the middle.
 */
const SIDE_SIZE = 48
/**
 * Serves both as the look while pressed and as the steady look of a dimmed control.
 */
const PRESSED = 0.6

type TapControlProps = { label: string; onPress: () => void; selected?: boolean; dimmed?: boolean; children: ReactNode }

/**
 * Dimming changes the look alone: presses still reach `onPress`.
 */
const TapControl = ({ label, onPress, selected, dimmed, children }: TapControlProps) => (
  <TapArea allowRepeatPress accessibilityLabel={label} aria-selected={selected} pressedOpacity={PRESSED} onPress={onPress} style={dimmed && { opacity: PRESSED }}>
    {children}
  </TapArea>
)

export function TorchButton({ camera, size }: { camera: RefObject<CaptureCameraControls | null>; size: number }) {
  const { t } = useTranslation()
  // Starts as off at each mount. The camera page remounts the button through its key when the
  // camera starts or stops, so the two agree again.
  const [isOn, setOn] = useState(false)
  const toggle = () => {
    // Before the camera is mounted there is nothing to switch, and the button must not claim to be
    // on.
    if (!camera.current) return
    setOn(!isOn)
    // The button changes at once and goes back if the camera refuses: from off it shows on, and a
    // rejected call sets it to off again.
    camera.current.setTorch(!isOn).catch(() => setOn(isOn))
  }
  return (
    <TapControl label={t('kyc.document.flash')} selected={isOn} onPress={toggle}>
      <Disc size={size} color={isOn ? colors.surface.pressed : colors.surface.transparent}>
        <FlashIcon size={size > 40 ? 24 : 20} color={colors.text.primary} />
      </Disc>
    </TapControl>
  )
}

type CaptureControlsProps = {
  isBusy: boolean
  onTake: () => void
  /**
   * Left out where this way of picking isn't allowed; the picker then becomes an empty place.
   */
  onPickPicture?: () => void
  onPickPdf?: () => void
}

export function CaptureControls({ isBusy, onTake, onPickPicture, onPickPdf }: CaptureControlsProps) {
  const { t } = useTranslation()
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
      <Picker label={t('kyc.capture.uploadPhoto')} icon={<GalleryIcon size={24} color={colors.text.primary} />} onPress={onPickPicture} />
      <TapControl label={t('kyc.capture.shutter')} onPress={onTake} dimmed={isBusy}>
        <Disc size={72} color="transparent" borderColor={colors.text.primary} borderWidth={4}>
          <Disc size={56} color={colors.text.primary} />
        </Disc>
      </TapControl>
      <Picker label={t('kyc.capture.uploadPdf')} icon={<DocIcon size={24} color={colors.text.primary} />} onPress={onPickPdf} />
    </View>
  )
}

/** Without an action only its place is there, so that the shutter stays in the middle. */
const Picker = ({ label, icon, onPress }: { label: string; icon: ReactNode; onPress?: () => void }) =>
  onPress ? (
    <TapControl label={label} onPress={onPress}>
      <Disc size={SIDE_SIZE} color={colors.surface.transparent}>
        {icon}
      </Disc>
    </TapControl>
  ) : (
    <View style={{ width: SIDE_SIZE }} />
  )
