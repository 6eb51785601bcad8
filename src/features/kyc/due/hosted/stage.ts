import type { UserMe } from '@/api'

export type DueKycHostedStage = 'loading' | 'name' | 'country' | 'country-unsupported' | 'agreements' | 'webview'

/** The provider's page needs to know whom it checks. One further request is about somebody it knows. */
export function hostedStage(me: UserMe | undefined, chosen: DueKycHostedStage | null, requestId?: string): DueKycHostedStage {
  if (requestId) return 'webview'
  if (chosen) return chosen
  if (!me) return 'loading'
  if (!me.firstName?.trim() || !me.lastName?.trim()) return 'name'
  return me.country ? 'agreements' : 'country'
}
