export { ProfileChangeAvatarDrawer } from './ProfileChangeAvatarDrawer'
export { useAvatarUpload } from './use-avatar-upload'
