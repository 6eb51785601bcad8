/*
 * Offers the documents as rows and hands the kind of the pressed one to `onSelect`; it stores
 * nothing and reads the country from the store only to name it in the subtitle.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { getCountryName } from '@/i18n/phone'
import { DocIcon, IdentityIcon, PassportIcon } from '@/icons'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { KycFlowLayout } from '../../frame'
import { useDueKycStore } from '../due-store'
import type { KycDocumentKind } from './documents'
import { KycOptionRow } from './KycOptionRow'

/**
 * The kinds are typed by the keys of `KYC_DOCUMENTS`, so a renamed key fails to compile here. A
 * kind added there does not appear by itself, since the rows are written out.
 */
export function KycDocumentTypeScreen({ onBack, onSelect }: { onBack: () => void; onSelect: (kind: KycDocumentKind) => void }) {
  const { t, i18n } = useTranslation()
  const country = useDueKycStore((state) => state.country)
  // The subtitle is one sentence in two translated halves around the country's name. Without a
  // country the halves meet directly, so both texts have to read well with and without it.
  return (
    <KycFlowLayout onBack={onBack} title={t('kyc.document.title')} contentGap={4}>
      <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
        {t('kyc.document.subtitleBefore')}
        {country && (
          <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary">
            {getCountryName(country, i18n.language)}
          </Text>
        )}
        {t('kyc.document.subtitleAfter')}
      </Text>
      <View style={{ marginTop: 24, gap: 16 }}>
        <KycOptionRow icon={<IdentityIcon size={20} />} title={t('kyc.document.idCard')} onPress={() => onSelect('id-card')} />
        <KycOptionRow icon={<PassportIcon size={20} />} title={t('kyc.document.passport')} onPress={() => onSelect('passport')} />
        <KycOptionRow icon={<DocIcon size={20} />} title={t('kyc.document.residencePermit')} onPress={() => onSelect('residence-permit')} />
      </View>
    </KycFlowLayout>
  )
}
