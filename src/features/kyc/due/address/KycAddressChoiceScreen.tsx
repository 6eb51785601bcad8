/*
 * Offers two ways to give an address, typing it or uploading a document, and only reports which
 * row was pressed. It keeps no state and changes no page itself, so the caller decides what
 * follows.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { DocIcon, PencilIcon } from '@/icons'
import { KycFlowLayout } from '../../frame'
import { KycOptionRow } from '../papers'

type KycAddressChoiceScreenProps = { onBack: () => void; onEnterManually: () => void; onUploadDocument: () => void }

export function KycAddressChoiceScreen({ onBack, onEnterManually, onUploadDocument }: KycAddressChoiceScreenProps) {
  const { t } = useTranslation()
  return (
    <KycFlowLayout onBack={onBack} title={t('kycDue.address.chooseTitle')} subtitle={t('kycDue.address.chooseSubtitle')}>
      <View style={{ gap: 16 }}>
        <KycOptionRow icon={<PencilIcon size={20} />} title={t('kycDue.address.optionManual')} onPress={onEnterManually} />
        <KycOptionRow icon={<DocIcon size={20} />} title={t('kycDue.address.optionUpload')} onPress={onUploadDocument} />
      </View>
    </KycFlowLayout>
  )
}
