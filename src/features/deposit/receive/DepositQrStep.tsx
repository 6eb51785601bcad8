/*
 * Shows a person's tag under a QR code of their deposit link, with a button that shares the same
 * link as text.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { buildDepositQrLink } from '@/navigation'
import { shareText } from '@/platform/shared-text'
import { Button, DepositQrCode, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { DepositDrawerBody } from '../drawer/DepositDrawerBody'

export function DepositQrStep({ tag }: { tag: string }) {
  const { t } = useTranslation()
  // The link may be absent. Then the code is left out and the button disabled, while the tag and
  // its subtitle still show. Code and shared message take this one value, so they lead to the same
  // place.
  const link = buildDepositQrLink(tag)
  return (
    <DepositDrawerBody
      footer={
        <Button fullWidth disabled={!link} onPress={() => link && void shareText(t('profile.qr.shareMessage', { link }))}>
          {t('deposit.qr.shareLink')}
        </Button>
      }
    >
      <View style={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, paddingVertical: 24 }}>
        {link && <DepositQrCode value={link} />}
        <View style={{ alignItems: 'center', gap: 8 }}>
          <Text {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center">
            {`@${tag}`}
          </Text>
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
            {t('profile.qr.subtitle')}
          </Text>
        </View>
      </View>
    </DepositDrawerBody>
  )
}
