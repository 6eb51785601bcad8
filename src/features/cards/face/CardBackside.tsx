/*
 * Draws the back of a card: the stripe, the expiry beside the security code, and the Visa mark.
 * Whether a value may be copied is decided by the parent component, which leaves out the handler;
 * the field then loses both its press and its icon.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CopyIcon } from '@/icons'
import { Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { HIDDEN_CVV } from '../card-model'
import type { CardFaceProps } from './CardFace'
import { Copyable } from './Copyable'
import { VisaMark } from './VisaMark'

type CopyField = CardFaceProps['onCopyField']

/**
 * An empty expiry or a hidden code offers no copying. With '03/29' and the hidden code only the
 * expiry can be pressed; once the code is '418', both can.
 */
export function CardBackside({ card: { expiry, cvv }, onCopyField }: Pick<CardFaceProps, 'card' | 'onCopyField'>) {
  const { t } = useTranslation()
  return (
    <>
      <View style={styles.stripe} />
      <View style={styles.fields}>
        <BacksideField label={t('cards.expDate')} value={expiry} onCopy={expiry ? onCopyField : undefined} />
        <BacksideField label={t('cards.cvv')} value={cvv} onCopy={cvv === HIDDEN_CVV ? undefined : onCopyField} />
      </View>
      <VisaMark />
    </>
  )
}

/**
 * The handler takes a text, so it is bound to this field's `value`. The `&&` passes undefined on
 * as it is; a wrapping function would make each field look copyable.
 */
const BacksideField = ({ label, value, onCopy }: { label: string; value: string; onCopy?: CopyField }) => (
  <View style={{ width: 88 }}>
    <Copyable onCopy={onCopy && (() => onCopy(value))} label={label}>
      <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
        {label}
      </Text>
      <View style={styles.value}>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
          {value}
        </Text>
        {onCopy && <CopyIcon size={14} color={colors.text.tertiary} />}
      </View>
    </Copyable>
  </View>
)

/**
 * The stripe is placed in percentages and grows with the card, while the fields keep fixed
 * distances from its corner.
 */
const styles = StyleSheet.create({
  stripe: { position: 'absolute', top: '15.24%', left: 0, right: 0, height: '17.62%', backgroundColor: colors.surface.transparent },
  fields: { position: 'absolute', left: 20, bottom: 16, flexDirection: 'row', gap: 16 },
  value: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
