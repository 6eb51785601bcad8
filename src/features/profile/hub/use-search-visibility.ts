import { useMutation } from '@tanstack/react-query'
import { useRef } from 'react'
import { updateMe, USER_ME_QUERY_KEY, useMe, type UserMe } from '@/api'
import { keepAnswer, stopReadingMe } from '@/api/keep-answer'
import { lateWrite, queryClient } from '@/api/query-client'
import { useDynamic } from '@/wallet'

/** Whether others find the person. A change shows at once; of several, the last one decides. */
export function useSearchVisibility() {
  const { data: me } = useMe(Boolean(useDynamic().auth.token))
  const latest = useRef(0)
  const { mutate: change } = useMutation({
    // One after another, or the backend might end with an earlier one.
    scope: { id: 'search visibility' },
    mutationFn: (isSearchable: boolean) => updateMe({ isSearchable }),
    onMutate: async (isSearchable) => {
      const count = ++latest.current
      const write = lateWrite()
      const show = (isSearchable: boolean) => write<UserMe>(USER_ME_QUERY_KEY, (shown) => shown && { ...shown, isSearchable })
      await stopReadingMe()
      show(isSearchable)
      return { write, show, isLatest: () => count === latest.current }
    },
    onSuccess: (answer, _, { write, isLatest }) => {
      if (isLatest()) keepAnswer(answer, write)
    },
    onError: (_, isSearchable, begun) => {
      if (!begun?.isLatest()) return
      begun.show(!isSearchable)
      // Earlier changes may have been refused too, and this one carried out without an answer.
      return queryClient.invalidateQueries({ queryKey: USER_ME_QUERY_KEY })
    },
  })
  return { isKnown: me !== undefined, isSearchable: me?.isSearchable !== false, change }
}
