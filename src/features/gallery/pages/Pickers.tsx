/*
 * Shows the country picker, the option picker and the flag in their usual and their awkward
 * states. Country and Options each wrap a picker with its own state and default texts, then spread
 * the caller's props last, so that a sample needs to name only what differs.
 */
import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { CountryFlag, CountryPicker, OptionPicker } from '@/ui'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * Ids count from 1 while at counts from 0: options(9) gives o1 to o9, and the long label lands on
 * o3, where at is 2.
 */
const options = (count: number) =>
  Array.from({ length: count }, (_, at) => ({ id: `o${at + 1}`, label: at === 2 ? 'A choice with such a long name that no phone shows all of it' : `Choice ${at + 1}` }))

export default function Pickers() {
  const { t } = useTranslation()
  const search = t('kyc.questionnaire.searchPlaceholder')
  return (
    <Samples>
      <Sample title="A country of residence: none, one far down, one without a name">
        {[null, 'SE', 'XK'].map((chosen) => (
          <Country key={chosen} chosen={chosen} label={t('kyc.country.title')} placeholder={t('kyc.questionnaire.selectPlaceholder')} searchPlaceholder={search} />
        ))}
      </Sample>
      <Sample title="A calling code">
        <Country chosen="GR" variant="phone" />
      </Sample>
      <Sample title="One choice of nine, one of forty">
        <Options count={9} />
        <Options count={40} searchPlaceholder={search} emptyTitle={t('kyc.common.noResultsTitle')} emptySubtitle={t('kyc.common.noResultsSubtitle')} />
      </Sample>
      <Sample title="Several choices, one of them no longer offered">
        <Options count={12} multiple chosen={['o2', 'gone']} confirmLabel={t('kyc.questionnaire.confirm')} searchPlaceholder={search} />
      </Sample>
      <Sample title="Flags: a country, the euro area, no code, a code without a flag, another shape">
        <SideBySide>
          <CountryFlag isoCode="gr" size={40} />
          <CountryFlag isoCode=" EU " />
          <CountryFlag isoCode="" size={40} />
          <CountryFlag isoCode="QQ" size={40} />
          <CountryFlag isoCode="US" size={40} style={{ width: 60, borderRadius: 8 }} />
        </SideBySide>
      </Sample>
    </Samples>
  )
}

/**
 * The spread has to stay last: variant="phone" replaces "residence" only because it comes after
 * it. chosen is taken out first, as it is merely the starting value and no prop of the picker.
 */
function Country({ chosen, ...props }: { chosen: string | null } & Partial<Parameters<typeof CountryPicker>[0]>) {
  const [value, setValue] = useState(chosen)
  const { t } = useTranslation()
  return (
    <CountryPicker
      variant="residence"
      value={value}
      onValueChange={setValue}
      title={t('signIn.phone.countryPickerTitle')}
      subtitle={t('signIn.phone.countryPickerSubtitle')}
      {...props}
    />
  )
}

/**
 * The value is a list of ids even where a single choice is allowed. It may hold an id that isn't
 * offered: with a count of 12 the ids end at o12, so 'gone' matches none of them.
 */
function Options({ count, chosen = [], ...props }: { count: number; chosen?: string[] } & Partial<Parameters<typeof OptionPicker>[0]>) {
  const [value, setValue] = useState(chosen)
  // Built once and kept in state, so the picker gets the same array on each render; a later change
  // of count would have no effect.
  const [offered] = useState(() => options(count))
  const { t } = useTranslation()
  return (
    <OptionPicker
      options={offered}
      value={value}
      onValueChange={setValue}
      label={t('kyc.occupation.title')}
      placeholder={t('kyc.questionnaire.selectPlaceholder')}
      title={t('kyc.occupation.title')}
      subtitle={t('kyc.questionnaire.pickerSubtitle')}
      {...props}
    />
  )
}
