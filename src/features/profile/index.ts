export { ProfileChangeAvatarDrawer, useAvatarUpload } from './avatar'
export { ProfileIconHeader, ProfileScreenLayout } from './frame'
export {
  dueDiligenceDaysLeft,
  formatIsoDateDisplay,
  formatPhoneDisplay,
  formatUlveraHandle,
  isDueDiligenceInReview,
  resolveAccountDisplayValue,
  resolveCountry,
  useAccountUserData,
  useProfileStore,
  type AccountUserData,
} from './record'
export { PHONE_DISABLED } from '@/platform/feature-flags'
