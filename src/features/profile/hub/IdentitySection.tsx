import { useEffect, useState } from 'react'
import { Toast } from '@/ui'
import { ProfileChangeAvatarDrawer, useAvatarUpload } from '../avatar'
import { ProfileAvatarHeader } from '../frame'
import { useAccountTexts, useAccountUserData, useProfileStore } from '../record'

const ERROR_STAYS_MS = 3000

/** Who the person is for others, and the way to another picture. */
export function IdentitySection() {
  const { hasUser, initials, avatarUrl } = useAccountUserData()
  const localInitials = useProfileStore((store) => store.initials)
  const { preferredName, handle } = useAccountTexts()
  const [isChanging, setChanging] = useState(false)
  const [error, setError] = useState('')
  const { isUploading, takePhoto, selectGallery, removeAvatar } = useAvatarUpload({ onError: setError })

  useEffect(() => {
    if (!error) return
    const timer = setTimeout(() => setError(''), ERROR_STAYS_MS)
    return () => clearTimeout(timer)
  }, [error])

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
      <Toast visible={error !== ''} message={error} tone="error" />
    </>
  )
}
