import { useLocalSearchParams } from 'expo-router'
import { ProfileFaqAnswerScreen } from '@/features/profile/screens'
import { normalizeRouteParam, useGoBack, useOnceInFront } from '@/navigation'

export default function ProfileFaqAnswerRoute() {
  const id = normalizeRouteParam(useLocalSearchParams().id)
  const goBack = useGoBack()
  useOnceInFront(!id, goBack)
  return id ? <ProfileFaqAnswerScreen questionId={id} onBack={goBack} /> : null
}
