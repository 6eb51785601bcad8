/*
 * Joins the account's record to the avatar header and to the drawer that changes the picture. A
 * press on the avatar opens the drawer, and its choices call functions of useAvatarUpload. The
 * hook's isUploading comes back to the header as loading, and a problem it reports becomes an
 * error toast.
 */
import { useState } from 'react'
import { toast } from '@/ui'
import { ProfileChangeAvatarDrawer, useAvatarUpload } from '../avatar'
import { ProfileAvatarHeader } from '../frame'
import { useAccountTexts, useAccountUserData, useProfileStore } from '../record'

/**
 * Stands outside the component, so the hook gets the same function on each render.
 */
const tell = (problem: string) => void toast.show(problem, { tone: 'error', durationMs: 3000 })

/** Who the person is for others, and the way to another picture. */
export function IdentitySection() {
  const { hasUser, initials, avatarUrl } = useAccountUserData()
  // Shown in place of the account's initials as long as hasUser is false.
  const localInitials = useProfileStore((store) => store.initials)
  const { preferredName, handle } = useAccountTexts()
  const [isChanging, setChanging] = useState(false)
  const { isUploading, takePhoto, selectGallery, removeAvatar } = useAvatarUpload({ onError: tell })

  return (
    <>
      <ProfileAvatarHeader
        initials={hasUser ? initials : localInitials}
        avatarUrl={avatarUrl}
        loading={isUploading}
        name={preferredName}
        handle={handle}
        onAvatarPress={() => setChanging(true)}
      />
      <ProfileChangeAvatarDrawer
        open={isChanging}
        onOpenChange={setChanging}
        onTakePhoto={takePhoto}
        onSelectGallery={selectGallery}
        onDelete={removeAvatar}
        canDelete={avatarUrl !== null}
      />
    </>
  )
}
