/*
 * Shows the answer whose id is in the address; without an id it draws nothing and hands goBack to
 * useOnceInFront.
 */
import { ProfileFaqAnswerScreen } from '@/features/profile/screens'
import { useGoBack, useOnceInFront, useRouteParams } from '@/navigation'

export default function ProfileFaqAnswerRoute() {
  const { id } = useRouteParams()
  const goBack = useGoBack()
  useOnceInFront(!id, goBack)
  return id ? <ProfileFaqAnswerScreen questionId={id} onBack={goBack} /> : null
}
