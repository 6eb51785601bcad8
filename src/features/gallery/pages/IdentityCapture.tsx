/*
 * Opens the camera capture screen for several kinds of picture and shows what it hands back. Each
 * entry from the hook below becomes a full-screen sample whose settings are spread into the
 * capture screen. A capture stores the file's address and type in the page's state and closes the
 * sample, after which the result appears under the buttons. The refused-permission screen stands
 * beside them and takes nothing but ways out.
 */
import { Image } from 'expo-image'
import { Suspense, useState } from 'react'
import { View } from 'react-native'
import { KycCameraCaptureScreen, KycCameraDeniedScreen, KycProcessingScreen, type KycCameraCaptureProps } from '@/features/kyc/screens'
import { useTranslation } from '@/i18n'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { FullScreen } from '../FullScreen'
import { Sample, Samples, SideBySide } from '../Samples'

export default function IdentityCapture() {
  const asked = useAsked()
  // One slot for the samples together: a later capture replaces the earlier one, whichever sample
  // it came from. Null hides the result section until something is captured; backing out leaves
  // the slot as it was.
  const [taken, setTaken] = useState<{ uri: string; mimeType: string } | null>(null)
  return (
    <Samples>
      <Sample title="Taking a picture">
        <SideBySide>
          {asked.map(({ name, ...asked }) => (
            <FullScreen key={name} name={name}>
              {(close) => (
                <Suspense fallback={<KycProcessingScreen title={asked.title} />}>
                  <KycCameraCaptureScreen
                    {...asked}
                    onBack={close}
                    onContinueLater={close}
                    onCapture={(uri, mimeType) => {
                      // The result is kept by the page and not by the sample, so it is still there
                      // once the full screen has closed.
                      setTaken({ uri, mimeType })
                      close()
                    }}
                  />
                </Suspense>
              )}
            </FullScreen>
          ))}
          <FullScreen name="Refused">{(close) => <KycCameraDeniedScreen onBack={close} onLater={close} />}</FullScreen>
        </SideBySide>
      </Sample>
      {taken && (
        <Sample title="Handed over">
          <View style={{ gap: 8 }}>
            <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
              {taken.mimeType}
            </Text>
            <Image source={taken.uri} alt="Handed over" contentFit="contain" style={{ width: 320, height: 240 }} />
          </View>
        </Sample>
      )}
    </Samples>
  )
}

/**
 * Picked from the screen's own props so that the entry can be spread into it. The added name is
 * taken off before the spread and serves as label and key.
 */
type Asked = Pick<KycCameraCaptureProps, 'title' | 'hint' | 'shape' | 'allowGallery' | 'allowPdf'> & { name: string }

/**
 * A hook because the titles and hints come from the translator; they are looked up again on each
 * render.
 */
function useAsked(): Asked[] {
  const { t } = useTranslation()
  // Document sides differ only in their texts. For 'front' the title comes from
  // kyc.document.sides.front.title, and the narrow type of `of` keeps the built key to ones that
  // exist.
  const side = (name: string, of: 'front' | 'photo-page'): Asked => ({
    name,
    shape: 'document',
    allowGallery: true,
    allowPdf: false,
    title: t(`kyc.document.sides.${of}.title`),
    hint: t(`kyc.document.sides.${of}.hint`),
  })
  // The bill is the one entry that accepts a PDF, and the selfie the one that refuses the gallery.
  return [
    side('Front of a card', 'front'),
    side('Passport', 'photo-page'),
    { name: 'Bill', shape: 'document', allowGallery: true, allowPdf: true, title: t('kycDue.address.poaTitle'), hint: t('kycDue.address.poaHint') },
    { name: 'Selfie', shape: 'face', allowGallery: false, allowPdf: false, title: t('kyc.face.title'), hint: t('kyc.face.hint') },
  ]
}
