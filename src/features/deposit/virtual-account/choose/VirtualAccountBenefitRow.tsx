/*
 * Draws one benefit of a virtual account as a row: an icon tile, a title, and a line below that is
 * either the caller's text or the benefit's own translation.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { ArrowDownLeftIcon, RefreshIcon } from '@/icons'
import { Text } from '@/ui'
import { IconTile } from '@/ui/settings'
import { colors, typographyStyles } from '@/ui/tokens'
import type { VirtualAccountBenefit } from '../offers'
import { RichNote } from '../RichNote'

/** `subtitle` takes the place of the benefit's own. */
export function VirtualAccountBenefitRow({ benefit: { titleKey, subtitleKey, icon }, subtitle }: { benefit: VirtualAccountBenefit; subtitle?: string }) {
  const { t } = useTranslation()
  // An icon other than "deposit" gets the refresh sign. An empty `subtitle` counts as none and
  // brings back the benefit's own, which goes through `RichNote` so that its tagged words stand
  // out; the caller's text is shown as it is, in two lines at most. `minWidth: 0` lets the column
  // shrink beside the tile.
  return (
    <View style={{ width: '100%', flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      <IconTile Icon={icon === 'deposit' ? ArrowDownLeftIcon : RefreshIcon} backgroundColor={colors.surface.transparent} />
      <View style={{ flex: 1, minWidth: 0 }}>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={2}>
          {t(titleKey)}
        </Text>
        {subtitle ? (
          <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={2}>
            {subtitle}
          </Text>
        ) : (
          <RichNote i18nKey={subtitleKey} font="footnoteMedium" textAlign="left" />
        )}
      </View>
    </View>
  )
}
