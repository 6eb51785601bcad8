import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { CheckIcon, DocIcon } from '@/icons'
import { Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { CapturedPicture, KYC_HERO_GLYPH_SIZE, KycFlowLayout, KycHero } from '../frame'

/** What has just been photographed or picked. */
export type KycCapturePreview = {
  uri: string
  mimeType: string
  /** Of the front camera. */
  mirrored?: boolean
}

type KycProcessingScreenProps = {
  title: string
  subtitle?: string
  /** The work has succeeded. */
  done?: boolean
  /** How the work stands. */
  status?: string
  preview?: KycCapturePreview
  footer?: ReactNode
}

/** Shown while something is being done that nobody can hurry. */
export function KycProcessingScreen({ title, subtitle, done = false, status, preview, footer }: KycProcessingScreenProps) {
  const shown = done ? undefined : preview
  const isPdf = shown?.mimeType === 'application/pdf'
  return (
    <KycFlowLayout footer={footer}>
      <View style={styles.page}>
        <View style={styles.column}>
          <KycHero
            icon={done ? <CheckIcon size={KYC_HERO_GLYPH_SIZE} color={colors.text.primary} /> : <ActivityIndicator color={colors.text.primary} />}
            backdrop={shown && !isPdf && <Blurred {...shown} />}
            title={title}
            subtitle={subtitle}
          />
          {isPdf && <PdfBadge />}
          {status ? (
            <Text {...typographyStyles.footnoteRegular} color="$textTertiary" textAlign="center" aria-live="polite">
              {status}
            </Text>
          ) : null}
        </View>
      </View>
    </KycFlowLayout>
  )
}

const Blurred = ({ uri, mirrored }: KycCapturePreview) => (
  <>
    <CapturedPicture uri={uri} mirrored={mirrored} contentFit="cover" blurRadius={4} accessible={false} />
    <View style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(255, 255, 255, 0.12)' }]} />
  </>
)

const PdfBadge = () => (
  <View style={styles.badge}>
    <DocIcon size={20} color={colors.text.secondary} />
    <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
      PDF
    </Text>
  </View>
)

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center' },
  // Room for two lines and a note below them: the words change while people look at them, and nothing may jump.
  column: { minHeight: 250, alignItems: 'center', gap: 16 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: colors.surface.secondary,
  },
})
