import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CopyIcon } from '@/icons'
import { TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

const BUTTON_SIZE = 32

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
      <View style={{ width: BUTTON_SIZE }} />
      <Text {...typographyStyles.title2SemiBold} letterSpacing={2} color="$textPrimary" flex={1} textAlign="center" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5}>
        {code}
      </Text>
      <TapArea feedback="fill" accessibilityLabel={t('referral.partner.copyCode')} onPress={() => onCopy(code)}>
        <View style={{ width: BUTTON_SIZE, height: BUTTON_SIZE, borderRadius: BUTTON_SIZE / 2, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface.transparent }}>
          <CopyIcon size={16} />
        </View>
      </TapArea>
    </View>
  )
}
