export { useProfileStore } from './profile-store'
