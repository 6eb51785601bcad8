/*
 * Offers the two kinds of account holder as tabs and reports the one chosen. It keeps no state, so
 * a choice shows only once the parent passes the new value back in. The order of the labels is
 * fixed by the index: 0 is personal and 1 is company, both when reading the value and when
 * reporting it.
 */
import { useTranslation } from '@/i18n'
import { AppSegmentedControl } from '@/ui'
import type { AddBankRecipientDraft } from '../bank'

type HolderType = AddBankRecipientDraft['accountHolderType']

/** A choice of a form. */
export function HolderTypeTabs({ value, onValueChange }: { value: HolderType; onValueChange: (type: HolderType) => void }) {
  const { t } = useTranslation()
  return (
    <AppSegmentedControl
      values={[t('send.addBankRecipient.accountHolder.personal'), t('send.addBankRecipient.accountHolder.company')]}
      selectedIndex={value === 'company' ? 1 : 0}
      onChange={(index) => onValueChange(index === 1 ? 'company' : 'personal')}
    />
  )
}
