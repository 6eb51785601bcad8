import { useWelcomeAfterSession } from '@/features/onboarding'
import { StepGuard } from '@/features/onboarding/screens'
import { AuthLayout } from '@/navigation'

/** A link to a deeper screen has the welcome page beneath it. */
export const unstable_settings = { initialRouteName: 'index' }

export default function SignedOutLayout() {
  useWelcomeAfterSession()
  return <AuthLayout Guard={StepGuard} />
}
