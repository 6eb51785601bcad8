/*
 * Draws the moving parts of the slide: the track with its beam, and the handle with its icon and
 * the texts below it. Nothing here holds state. The gesture and the animated styles come from
 * `SendConfirmMotion`, the phase chooses icon and text, and the metrics give the hint its place.
 * The track is a component of its own, so that the parent can draw it behind the amount and the
 * handle in front.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import type { Explanation } from '@/failures'
import { useTranslation } from '@/i18n'
import { CheckIcon, ChevronUpIcon, CloseIcon } from '@/icons'
import { activation } from '@/platform/activation'
import { Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'
import { SendConfirmErrorMessage, SendConfirmStatusText } from './BelowHandle'
import {
  SEND_CONFIRM_BEAM_SEGMENT_HEIGHT,
  SEND_CONFIRM_BEAM_WIDTH,
  SEND_CONFIRM_CHEVRON_SIZE,
  SEND_CONFIRM_HANDLE_SIZE,
  SEND_CONFIRM_HINT_GAP,
  SEND_CONFIRM_TRACK_WIDTH,
  type SendConfirmMetrics,
} from './measures'
import type { SendConfirmPhase } from './phase'
import { SendConfirmHandleGlow } from './SendConfirmHandleGlow'
import { SendConfirmSpinner } from './SendConfirmSpinner'
import type { SendConfirmMotion } from './use-send-confirm-handle'

/** From the handle up to the recipient. After a success a beam runs along it. */
export const SendConfirmTrack = ({ trackStyle, successBeamStyle }: Pick<SendConfirmMotion, 'trackStyle' | 'successBeamStyle'>) => (
  <>
    <Animated.View pointerEvents="none" style={[styles.track, trackStyle]} />
    <Animated.View pointerEvents="none" style={[styles.beam, successBeamStyle]}>
      <LinearGradient colors={['#FFFFFF', '#FFFFFF', 'rgba(255, 255, 255, 0)']} locations={[0, 0.17, 1]} style={[StyleSheet.absoluteFill, styles.beamFill]} />
    </Animated.View>
  </>
)

/**
 * Names just the parts of the motion that the handle uses; the parent may spread the whole motion
 * object into it.
 */
type SendConfirmDragHandleProps = Pick<SendConfirmMotion, 'panGesture' | 'isFree' | 'slideByItself' | 'handleStyle' | 'glowStyle' | 'hintStyle' | 'belowHandleStyle'> & {
  phase: SendConfirmPhase
  /**
   * The hint starts at `trackBottom` plus half the handle plus the gap, so the metrics must exist
   * before this component is drawn.
   */
  metrics: SendConfirmMetrics
  /**
   * Has an effect only in the phase 'processing'.
   */
  showProcessingStatus?: boolean
  /**
   * Shown only in the phase 'error'. Without it the space below the handle stays empty, which the
   * parent uses when it tells the failure elsewhere.
   */
  why?: Explanation
}

/**
 * `motion` gathers the remaining props. The animated layers other than the handle take no touches,
 * so the glow and the texts cannot catch a drag.
 */
export function SendConfirmDragHandle({ phase, metrics, showProcessingStatus = false, why, ...motion }: SendConfirmDragHandleProps) {
  const { t } = useTranslation()
  // Serves as the visible hint and as the button's accessible name. The name remains when the hint
  // disappears after the drag.
  const hint = t('send.confirm.slideUpToSend')
  return (
    <>
      <GestureDetector gesture={motion.panGesture}>
        <Animated.View
          {...activation(motion.slideByItself)}
          role="button"
          aria-label={hint}
          aria-disabled={!motion.isFree}
          aria-busy={phase === 'processing'}
          style={[styles.handle, motion.handleStyle]}
        >
          <Animated.View pointerEvents="none" style={[styles.glow, motion.glowStyle]}>
            <SendConfirmHandleGlow size={SEND_CONFIRM_HANDLE_SIZE} intensity={0.75} />
          </Animated.View>
          <Disc size={SEND_CONFIRM_HANDLE_SIZE} color={colors.button.primaryBg}>
            <HandleIcon phase={phase} />
          </Disc>
        </Animated.View>
      </GestureDetector>
      {(phase === 'idle' || phase === 'dragging') && (
        <Animated.View pointerEvents="none" style={[styles.line, { top: metrics.trackBottom + SEND_CONFIRM_HANDLE_SIZE / 2 + SEND_CONFIRM_HINT_GAP }, motion.hintStyle]}>
          <Text {...typographyStyles.bodyMedium} color="$textTertiary" textAlign="center">
            {hint}
          </Text>
        </Animated.View>
      )}
      <Animated.View pointerEvents="none" style={[styles.line, motion.belowHandleStyle]}>
        {phase === 'error' && why && <SendConfirmErrorMessage why={why} />}
        {phase === 'processing' && showProcessingStatus && <SendConfirmStatusText />}
      </Animated.View>
    </>
  )
}

/**
 * The processing, success and error phases have icons of their own; the remaining ones share the
 * chevron that points up.
 */
function HandleIcon({ phase }: { phase: SendConfirmPhase }) {
  // One size and colour for all four icons, so that a change of phase does not shift or recolour
  // what lies on the disc.
  const look = { size: SEND_CONFIRM_CHEVRON_SIZE, color: colors.button.primaryText }
  if (phase === 'processing') return <SendConfirmSpinner {...look} />
  if (phase === 'successMark') return <CheckIcon {...look} />
  return phase === 'error' ? <CloseIcon {...look} /> : <ChevronUpIcon {...look} />
}

/**
 * `left` puts the left edge on the middle of the parent, and the negative margin draws it back by
 * half the width: 60 wide means 30 to the left. This leaves `transform` free for the animated
 * styles that are merged after it.
 */
const centred = (width: number) => ({ position: 'absolute', left: '50%', marginLeft: -width / 2, width }) as const

/**
 * The vertical places are missing on purpose of these styles, since they come with the styles
 * merged at run time. `glow` centres its content because the light is larger than the handle and
 * has to stick out equally on all sides. `line` spans the width between margins of 16, so that
 * centred text can wrap.
 */
const styles = StyleSheet.create({
  track: { ...centred(SEND_CONFIRM_TRACK_WIDTH), backgroundColor: colors.text.primary },
  beam: {
    ...centred(SEND_CONFIRM_BEAM_WIDTH),
    height: SEND_CONFIRM_BEAM_SEGMENT_HEIGHT,
    borderRadius: SEND_CONFIRM_BEAM_WIDTH / 2,
    boxShadow: '0px 4px 14px rgba(255, 255, 255, 0.75)',
  },
  beamFill: { borderRadius: SEND_CONFIRM_BEAM_WIDTH / 2 },
  handle: { ...centred(SEND_CONFIRM_HANDLE_SIZE), height: SEND_CONFIRM_HANDLE_SIZE, borderRadius: SEND_CONFIRM_HANDLE_SIZE / 2, cursor: 'pointer' },
  glow: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', left: 16, right: 16 },
})
