/*
 * Lays out the identity-check screens around the forms: the shared frame, the introduction,
 * processing, the possible verdicts and the failure screen. Each opens in a full-screen sample,
 * and the sample's close function is handed to nearly every callback, so whichever way on is
 * pressed leads back to this page. What differs between neighbouring samples is the props, mostly
 * which optional callbacks are given. The small components at the end supply the state or footer
 * that a screen expects from its caller. The last sample passes callbacks alone, with no verdict.
 */
import { useState } from 'react'
import { AgreementRow, DueKycResultScreen, KycErrorScreen, KycFlowLayout, KycIntroScreen, KycProcessingScreen, KycResultScreen } from '@/features/kyc/screens'
import { ProfileDueKycScreen } from '@/features/profile/screens'
import { DocIcon } from '@/icons'
import { BENEFIT_ICON_SIZE, Button } from '@/ui'
import { FullScreen } from '../FullScreen'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * Several codes in one comma-separated string, the last of them made up. It is passed with each of
 * the four verdicts of the first group, approval included, so it also shows what a screen does
 * with reasons it may not need.
 */
const REASONS = 'documentExpired,badPhotoQuality,unheardOf'
/**
 * Comes from the local machine, so the preview has a picture just while a server is listening
 * there. On a real phone, localhost means the phone itself.
 */
const PICTURE = 'http://localhost:4700/media/ada.png'

/**
 * The two verdict lists overlap: 'approved' and 'rejected' occur in both. They are separate arrays
 * with separate keys, and the second group puts a prefix before the name to tell the samples
 * apart.
 */
export default function IdentityChecks() {
  return (
    <Samples>
      <Sample title="Frame">
        <SideBySide>
          <FullScreen name="With an error">{(close) => <Failing onClose={close} />}</FullScreen>
        </SideBySide>
        <Agreement label="I have read the card terms." />
        <Agreement label="I have read the notice on electronic communications, which is longer than one line." />
      </Sample>
      <Sample title="Beginning">
        <SideBySide>
          <FullScreen name="In the app">{(close) => <KycIntroScreen onBack={close} onStart={close} onLater={close} />}</FullScreen>
          <FullScreen name="Or on the web">{(close) => <KycIntroScreen onBack={close} onStart={close} onUseHosted={close} />}</FullScreen>
          <FullScreen name="With a card">{(close) => <KycIntroScreen onBack={close} onStart={close} onUseHosted={close} hasCard />}</FullScreen>
        </SideBySide>
      </Sample>
      <Sample title="Work that takes a while">
        <SideBySide>
          <FullScreen name="A picture">
            {(close) => <KycProcessingScreen {...WORK} preview={{ uri: PICTURE, mimeType: 'image/png', mirrored: true }} footer={<Close onPress={close} />} />}
          </FullScreen>
          <FullScreen name="A document">
            {(close) => <KycProcessingScreen {...WORK} preview={{ uri: '', mimeType: 'application/pdf' }} footer={<Close onPress={close} />} />}
          </FullScreen>
          <FullScreen name="Done">{(close) => <KycProcessingScreen {...WORK} done footer={<Close onPress={close} />} />}</FullScreen>
        </SideBySide>
      </Sample>
      <Sample title="Ends">
        <SideBySide>
          {(['approved', 'rejected', 'terms', 'needsInformation'] as const).map((verdict) => (
            <FullScreen key={verdict} name={verdict}>
              {(close) => <KycResultScreen verdict={verdict} reason={REASONS} onDone={close} onRetry={close} />}
            </FullScreen>
          ))}
          {(['approved', 'resubmission', 'rejected', 'unavailable'] as const).map((verdict) => (
            <FullScreen key={verdict} name={`Bank transfers: ${verdict}`}>
              {(close) => <DueKycResultScreen verdict={verdict} onDone={close} onRetry={close} />}
            </FullScreen>
          ))}
          <FullScreen name="A failure with every way on">
            {(close) => (
              <KycErrorScreen
                title="We couldn't upload your document"
                hints={[{ id: 'valid', icon: <DocIcon size={BENEFIT_ICON_SIZE} />, title: 'Valid document', subtitle: "Make sure it hasn't expired" }]}
                onRetry={close}
                onLater={close}
                onOpenSettings={close}
                onOpenHosted={close}
              />
            )}
          </FullScreen>
        </SideBySide>
      </Sample>
      <Sample title="Bank transfers, as the signed-in person stands">
        <FullScreen name="Profile page">
          {(close) => (
            <ProfileDueKycScreen onBack={close} onStartVerification={close} onStartHostedVerification={close} onOpenDueDiligence={close} onContactSupport={close} />
          )}
        </FullScreen>
      </Sample>
    </Samples>
  )
}

/**
 * Spread into the three processing samples so that they differ just in preview and done. It is
 * declared below the page, which works because the page reads it while rendering, after the module
 * has finished loading; reading it at module level above this line would throw.
 */
const WORK = { title: 'Processing document', subtitle: 'Please wait as we process your uploads. This may take a few seconds.', status: 'Half of it is there' }

/**
 * The processing samples get no callback for leaving, so this button in their footer is what calls
 * close. Like the constant above, it may be used from a render but not earlier in module code.
 */
const Close = ({ onPress }: { onPress: () => void }) => (
  <Button fullWidth variant="secondary" onPress={onPress}>
    Close
  </Button>
)

/**
 * Holds the tick that the row itself leaves to its caller. Each use has its own state, so ticking
 * the short label doesn't tick the long one.
 */
function Agreement({ label }: { label: string }) {
  const [checked, setChecked] = useState(false)
  return <AgreementRow label={label} checked={checked} onToggle={() => setChecked(!checked)} />
}

/**
 * Walks the frame through its error cycle: Continue sets a message, dismissing sets null, and
 * Continue brings the message back. Nothing is validated, so the error comes on each press.
 */
function Failing({ onClose }: { onClose: () => void }) {
  // Null means no error. The frame receives this value and asks for it to be cleared, but the
  // state stays here, so without the dismiss handler the message would remain.
  const [error, setError] = useState<string | null>(null)
  return (
    <KycFlowLayout
      title="Home address"
      subtitle="Use the address from your official documents"
      onBack={onClose}
      onContinueLater={onClose}
      error={error}
      onErrorDismiss={() => setError(null)}
      footer={
        <Button fullWidth onPress={() => setError('Validation failed: postalCode too long')}>
          Continue
        </Button>
      }
    />
  )
}
