export { IconTile } from './IconTile'
export { SettingsRow } from './SettingsRow'
export { SettingsSection, SettingsSectionCard } from './SettingsSection'
