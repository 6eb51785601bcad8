/*
 * Shows settings rows, switches and detail lines in their states, among them texts that are too
 * long, values not known yet, and disabled rows. Most handlers lead to one counter, whose number
 * at the top proves whether a row reacted to a press. The switches and the language choice keep
 * their state here, as the rows only show what they are given and report what was asked for.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { CardIcon, UserIcon } from '@/icons'
import { i18n, useTranslation } from '@/i18n'
import { Button, CountryFlag, DetailsStatGroup, DetailsStatRow, Text } from '@/ui'
import { IconTile, SettingsRow, SettingsSection, SettingsSectionCard } from '@/ui/settings'
import { colors, typographyStyles } from '@/ui/tokens'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * Greek on purpose of the layout: it goes into title, subtitle and value at once, so that all
 * three compete for the width of one row.
 */
const LONG = 'Ειδοποιήσεις για κάθε κίνηση του λογαριασμού σας'

export default function Rows() {
  const { t } = useTranslation()
  // Counts for the whole page. Rows without a handler can't add to it, and a disabled row has one
  // just so that a press getting through would show up.
  const [presses, setPresses] = useState(0)
  // Drives two switches in opposite directions. While it is true, the first is on and the second
  // off; turning the second on calls back with true, stores false, and so turns the first off. The
  // switch whose owner refuses doesn't read it: its value is fixed at false, and an attempt only
  // adds to the counter.
  const [isOn, setIsOn] = useState(true)
  // Starts from the app's language but is a copy: choosing a row moves the mark and leaves the
  // app's language as it was. If the app reports anything other than 'en' or 'el', neither row is
  // marked at first.
  const [language, setLanguage] = useState(i18n.language)
  // Works from the previous count rather than from presses, so two presses handled before the next
  // render still count as two. It also serves the last button, where the new count is what makes
  // the page render again.
  const press = () => setPresses((before) => before + 1)
  // One element used in many rows. That works because a React element is only a description, and
  // each place it is put in gets an instance of its own.
  const icon = <IconTile Icon={CardIcon} backgroundColor={colors.accent.blue} />
  return (
    <Samples>
      <Text {...typographyStyles.bodyRegular} color="$textSecondary">
        {`${presses} presses`}
      </Text>
      <SettingsSection title={t('profile.sections.securityPrivacy')}>
        <SettingsRow icon={icon} title="Plain" onPress={press} />
        <SettingsRow icon={icon} title="With a value" subtitle="And a second line" value="English" onPress={press} />
        <SettingsRow icon={icon} title={LONG} subtitle={LONG} value={LONG} onPress={press} />
        <SettingsRow icon={icon} title="Its value is not known yet" value={null} onPress={press} />
        <SettingsRow icon={icon} title="Not known yet" trailing="labelOverValue" value={null} onPress={press} />
        <SettingsRow icon={icon} title="Not pressable" />
        <SettingsRow icon={icon} title="Nothing at its end" trailing="none" onPress={press} />
        <SettingsRow icon={icon} title="Disabled" disabled onPress={press} />
        <SettingsRow icon={icon} title="Destructive" subtitle="Its second line is not red" destructive onPress={press} />
      </SettingsSection>
      <SettingsSection title="Switches">
        <SettingsRow icon={icon} title="Follows" trailing="switch" switchValue={isOn} onSwitchChange={setIsOn} onPress={press} />
        <SettingsRow icon={icon} title={LONG} titleLines={2} height="tall" trailing="switch" switchValue={!isOn} onSwitchChange={(on) => setIsOn(!on)} />
        <SettingsRow icon={icon} title="Its owner refuses" trailing="switch" switchValue={false} onSwitchChange={press} />
        <SettingsRow icon={icon} title="Disabled" trailing="switch" switchValue disabled onSwitchChange={press} />
      </SettingsSection>
      <Sample title="One of several, on a sheet">
        <SettingsSectionCard elevated>
          {['en', 'el'].map((code) => (
            <SettingsRow
              key={code}
              icon={<CountryFlag isoCode={code === 'en' ? 'GB' : 'GR'} size={40} />}
              title={code === 'en' ? 'English' : 'Ελληνικά'}
              height="select"
              dense
              trailing="select"
              selected={language === code}
              onPress={() => setLanguage(code)}
            />
          ))}
        </SettingsSectionCard>
      </Sample>
      <Sample title="Label over value, and values">
        <SettingsSectionCard>
          <SettingsRow icon={<UserIcon size={20} />} title="Name" trailing="labelOverValue" value="Ada Example" onPress={press} />
          <SettingsRow title="E-mail" trailing="labelOverValue" value={LONG} />
          <SettingsRow title="Phone" subtitle="No value yet" trailing="labelOverValue" value="" onPress={press} />
          <SettingsRow title="Close account" trailing="labelOverValue" value="For ever" destructive onPress={press} />
          <SettingsRow icon={icon} title={LONG} subtitle="Dense" dense trailing="value" value="€1,234.50" />
          <SettingsRow icon={icon} title="Not known yet" subtitle="Dense" dense trailing="value" value={null} />
        </SettingsSectionCard>
      </Sample>
      <Sample title="Details">
        <DetailsStatGroup>
          <DetailsStatRow label="Fee" value="€0.50" />
          <DetailsStatRow label={LONG} value={LONG} />
          <DetailsStatRow label="Rate" value="1 EUR = 1.08 USD" trailing={<CountryFlag isoCode="EU" size={16} />} />
          <DetailsStatRow
            label="Country"
            value=""
            trailing={
              <>
                <CountryFlag isoCode="GR" />
                <Text {...typographyStyles.subheadlineMedium} color="$textPrimary">
                  Greece
                </Text>
              </>
            }
          />
        </DetailsStatGroup>
      </Sample>
      <Sample title="Tiles of 40, 56 and any other size">
        <SideBySide>
          {[40, 56, 48].map((size) => (
            <IconTile key={size} size={size} backgroundColor={colors.accentTransparent.blue}>
              <CardIcon size={20} color={colors.accent.blue} />
            </IconTile>
          ))}
        </SideBySide>
      </Sample>
      <View>
        <Button onPress={press}>Draw everything again</Button>
      </View>
    </Samples>
  )
}
