/*
 * Draws the person's own payment code, with their tag and a line of text below. The square for the
 * code keeps its size in every state, so the texts do not jump when the link arrives.
 */
import { View } from 'react-native'
import { readFailedAgain } from '@/api'
import { useTranslation } from '@/i18n'
import { DepositQrCode, MissingPart, Skeleton, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { focalColumn, focalSpace, focalTexts, QR_FOCAL_SIZE } from './focal-square'

type ProfileQrReceiveBodyProps = {
  /** Nothing while it is unknown. */
  tag?: string
  paymentLink?: string
  /** It could not be read. */
  isMissing: boolean
  focalTop: number
}

/**
 * Without a tag there are placeholders, and once isMissing is set an offer to try again in place
 * of the texts. A tag with a link shows the code. A tag without a link leaves the square empty,
 * since there is nothing to encode. A known tag is shown even if isMissing is set.
 */
export function ProfileQrReceiveBody({ tag, paymentLink, isMissing, focalTop }: ProfileQrReceiveBodyProps) {
  const { t } = useTranslation()
  return (
    <View style={focalColumn}>
      <View style={focalSpace(focalTop)} />
      <View style={{ width: QR_FOCAL_SIZE, height: QR_FOCAL_SIZE }}>
        {paymentLink ? <DepositQrCode value={paymentLink} /> : tag === undefined && <Skeleton height={QR_FOCAL_SIZE} radius={40} />}
      </View>
      <View style={[focalTexts, { alignItems: 'center' }]}>
        {tag === undefined && isMissing ? (
          <MissingPart text={t('dynamic.errors.serviceUnreachable')} onTryAgain={() => void readFailedAgain()} />
        ) : (
          <>
            {tag === undefined ? (
              <Skeleton width={120} height={28} />
            ) : (
              <Text {...typographyStyles.title3Emphasized} color="$textPrimary" textAlign="center">
                {tag}
              </Text>
            )}
            <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
              {t('profile.qr.subtitle')}
            </Text>
          </>
        )}
      </View>
    </View>
  )
}
