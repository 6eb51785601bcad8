import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { persistedIn } from '@/platform/persisted-in'
import { secureStorage } from '@/platform/secure-texts'

const ADMIN_VOTE_LOG_LIMIT = 40
const FALLBACK_OPERATOR_KEY = 'unknown'

type VotedIds = Record<string, string[]>

type VoteLog = {
  /** By operator, oldest first. The service does not tell who has voted on a claw-back or a withdrawal. */
  votedIds: VotedIds
  recordVote: (operatorId: string | null, id: string) => void
}

const NOTHING: string[] = []

const latest = (ids: string[]) => [...new Set(ids)].slice(-ADMIN_VOTE_LOG_LIMIT)

const isList = (ids: unknown): ids is string[] => Array.isArray(ids) && ids.every((id) => typeof id === 'string')

/** A vote may be noted before the device has answered. */
function joined(kept: VotedIds | undefined, now: VotedIds): VotedIds {
  const all = { ...now }
  for (const [operator, ids] of Object.entries(kept ?? {})) if (isList(ids)) all[operator] = latest([...ids, ...(now[operator] ?? NOTHING)])
  return all
}

/** Outlasts sign-outs: on a shared device each operator has a list. */
export const useAdminVoteLogStore = create<VoteLog>()(
  persist(
    (set, get) => ({
      votedIds: {},
      recordVote(operatorId, id) {
        const { votedIds } = get()
        const key = operatorId ?? FALLBACK_OPERATOR_KEY
        const ids = votedIds[key] ?? NOTHING
        if (!ids.includes(id)) set({ votedIds: { ...votedIds, [key]: latest([...ids, id]) } })
      },
    }),
    persistedIn(secureStorage, 'referral-admin-vote-log', {
      keep: ({ votedIds }) => ({ votedIds }),
      join: (kept, now) => ({ ...now, votedIds: joined(kept?.votedIds, now.votedIds) }),
    }),
  ),
)

export const selectVotedIds = ({ votedIds }: VoteLog, operatorId: string | null): string[] => votedIds[operatorId ?? FALLBACK_OPERATOR_KEY] ?? NOTHING
