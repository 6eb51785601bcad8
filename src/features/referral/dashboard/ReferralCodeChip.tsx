/*
 * Shows the referral code in a dashed frame beside a copy button. The empty view on the other side
 * is as wide as that button, which keeps the code in the middle. A long code stays on one line and
 * shrinks to half its size at most. A press hands the code to onCopy, and the copying is left to
 * the caller.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CopyButton, Text } from '@/ui'
import { COPY_BUTTON_SIZE } from '@/ui/CopyButton'
import { colors, typographyStyles } from '@/ui/tokens'

/** Only its button copies. */
export function ReferralCodeChip({ code, onCopy }: { code: string; onCopy: (code: string) => void }) {
  const { t } = useTranslation()
  return (
    <View
      style={{
        height: 56,
        paddingHorizontal: 12,
        flexDirection: 'row',
        alignItems: 'center',
        borderRadius: 20,
        borderWidth: 1,
        borderStyle: 'dashed',
        borderColor: colors.text.muted,
      }}
    >
      <View style={{ width: COPY_BUTTON_SIZE }} />
      <Text
        {...typographyStyles.title2SemiBold}
        letterSpacing={2}
        color="$textPrimary"
        flex={1}
        textAlign="center"
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.5}
      >
        {code}
      </Text>
      <CopyButton accessibilityLabel={t('referral.partner.copyCode')} onPress={() => onCopy(code)} />
    </View>
  )
}
