export { ProfileIconHeader, ProfileScreenLayout } from './frame'
export { useProfileStore } from './profile-store'
export { useAccountUserData, type AccountUserData } from './account-user-data'
