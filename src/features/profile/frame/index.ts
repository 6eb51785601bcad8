export { ProfileActionCard, ProfileActionCardsRow } from './ProfileActionCard'
export { ProfileAvatarHeader } from './ProfileAvatarHeader'
export { ProfileFormFrame, ProfileFormScreenLayout } from './ProfileFormScreenLayout'
export { ProfileIconHeader, type ProfileIconHeaderProps } from './ProfileIconHeader'
export { ProfileRow, type ProfileRowProps } from './ProfileRow'
export { ProfileSuccessSheet } from './ProfileSuccessSheet'
export { ProfileTopicScreen } from './ProfileTopicScreen'
/** Around every page of the profile. */
export { AppScreenShell as ProfileScreenLayout } from '@/ui/layout'
