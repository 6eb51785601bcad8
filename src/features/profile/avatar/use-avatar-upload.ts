/*
 * Lets a person take, choose or remove their picture, one change at a time. A new picture goes
 * from the picker through the type and size check to the upload, while a removal goes straight to
 * its request. Both requests share one mutation, whose callbacks tie the change to the cached
 * user.
 */
import { useMutation } from '@tanstack/react-query'
import { useRef } from 'react'
import { deleteAvatar, SignedOutError, uploadAvatar, type UserMe } from '@/api'
import { keepAnswer, lookAgain } from '@/api/keep-answer'
import { lateWrite } from '@/api/query-client'
import { useTranslation } from '@/i18n'
import { logWarning } from '@/platform/log'
import { pickSquarePicture, type PictureSource } from '@/platform/pictures'
import { pickWithPermission } from '@/session'
import { pictureProblem } from './picture-problem'

/** Changes the person's picture. `onError` receives what to tell them. */
export function useAvatarUpload({ onError }: { onError?: (message: string) => void } = {}) {
  const { t } = useTranslation()
  // A ref changes at once, without waiting for a render, and also covers the time in the picker,
  // when `isPending` is still false.
  const isBusy = useRef(false)
  const { mutateAsync: change, isPending } = useMutation({
    mutationFn: (request: () => Promise<UserMe>) => request(),
    onMutate: lateWrite,
    // `write` is what `lateWrite` returned before the request began.
    onSuccess: (me, _, write) => keepAnswer(me, write),
    onError: lookAgain,
  })

  const tell = (problem: 'errorUnsupported' | 'errorTooLarge' | 'errorUpload') => onError?.(t(`profile.changeAvatar.${problem}`))

  const save = (request: () => Promise<UserMe>, failure: string) =>
    change(request).catch((error) => {
      logWarning(failure, error)
      // A lost sign-in is logged but not told as a failed upload.
      if (!(error instanceof SignedOutError)) tell('errorUpload')
    })

  const upload = async (source: PictureSource) => {
    // A failing picker ends like a closed one: null, and no message.
    const picture = await pickWithPermission(source, () => pickSquarePicture(source)).catch((error) => {
      logWarning('[profile] no picture picked', error)
      return null
    })
    if (!picture) return
    const problem = pictureProblem(picture)
    if (problem) tell(problem)
    else await save(() => uploadAvatar(picture.address, picture.mimeType ?? 'image/jpeg'), 'Avatar upload failed')
  }

  /** Of two changes at once the slower one would win. */
  const alone = async (act: () => Promise<unknown>) => {
    if (isBusy.current) return
    isBusy.current = true
    await act().finally(() => void (isBusy.current = false))
  }

  return {
    takePhoto: () => alone(() => upload('camera')),
    selectGallery: () => alone(() => upload('gallery')),
    removeAvatar: () => alone(() => save(deleteAvatar, 'Avatar delete failed')),
    isUploading: isPending,
  }
}
