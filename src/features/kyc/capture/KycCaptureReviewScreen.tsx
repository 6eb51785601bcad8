/*
 * Shows a captured or picked file and asks whether to use it. The MIME type decides everything
 * that differs: a PDF gets its own texts and a card with name and size, anything else is shown as
 * a picture. The page holds no state; the file stays with the caller, which gets the answer
 * through `onUse` or `onRetake`.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { DocIcon } from '@/icons'
import { Button, Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'
import { CapturedPicture } from '../frame'
import { CapturePage, CaptureTexts } from './CapturePage'
import { PDF, type CapturedFile } from './captured-file'
import { pdfLine } from './pdf-size'

type KycCaptureReviewScreenProps = {
  file: CapturedFile
  /** As the person saw themselves in the preview. */
  mirrored?: boolean
  onUse: () => void
  /**
   * Also what Back in the header does, so leaving the review gives the file up and returns to
   * capturing.
   */
  onRetake: () => void
  onContinueLater?: () => void
}

export function KycCaptureReviewScreen({ file, mirrored = false, onUse, onRetake, onContinueLater }: KycCaptureReviewScreenProps) {
  const { t } = useTranslation()
  // Compared with the exact type, so a file of any other type is drawn as an image.
  const isPdf = file.mimeType === PDF
  return (
    <CapturePage
      onBack={onRetake}
      onContinueLater={onContinueLater}
      footer={
        <Button fullWidth onPress={onUse}>
          {t(isPdf ? 'kyc.capture.useFile' : 'kyc.capture.usePhoto')}
        </Button>
      }
    >
      <View style={{ flex: 1, paddingVertical: 20, gap: 20 }}>
        <CaptureTexts
          title={t(isPdf ? 'kyc.capture.reviewFileTitle' : 'kyc.capture.reviewTitle')}
          hints={[t(isPdf ? 'kyc.capture.reviewFileHint' : 'kyc.capture.reviewHint')]}
        />
        <View style={styles.card}>{isPdf ? <Paper {...file} /> : <CapturedPicture uri={file.uri} mirrored={mirrored} contentFit="contain" />}</View>
      </View>
    </CapturePage>
  )
}

/**
 * An empty name falls back to the general one just as a missing name does. A long name is cut
 * after two lines, to keep the size in view.
 */
function Paper({ name, size }: CapturedFile) {
  const { t } = useTranslation()
  return (
    <View style={styles.paper}>
      <Disc size={72} color={colors.surface.secondary}>
        <DocIcon size={32} color={colors.text.primary} />
      </Disc>
      <Text {...typographyStyles.bodyRegular} fontWeight="600" color="$textPrimary" textAlign="center" numberOfLines={2}>
        {name || t('kyc.capture.pdfFallbackName')}
      </Text>
      <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
        {pdfLine(size)}
      </Text>
    </View>
  )
}

/**
 * With `minHeight` at zero the card can get smaller than its content, so a tall picture doesn't
 * push the footer away.
 */
const styles = StyleSheet.create({
  card: { flex: 1, minHeight: 0, borderRadius: 24, overflow: 'hidden', backgroundColor: colors.surface.secondary },
  paper: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24, gap: 12 },
})
