/*
 * Lets operators vote on partner payouts, claw-backs and treasury withdrawals, and lists these for
 * them. The three lists live in world.common and are filled by begin with examples in different
 * stages of voting. Whether a vote is open is not stored but counted from its ballots each time.
 * Payout ballots can be replaced or retracted, while one on a proposal is final.
 */
import { FAULT, Refusal, type Area, type Call } from '../area'
import { idNamed, keyNamed } from '../keys'
import type { World } from '../world'

type Decision = 'approve' | 'reject'
/**
 * A retracted ballot stays in the list with its time, but no longer counts.
 */
type Ballot = { adminId: string; decision: Decision; reason?: string; retractedAt?: string }
type Voting = { votes: Ballot[]; requiredApprovals: number }

type Payout = { id: string; partnerId: string; partnerEmail?: string; amountMinor: number; currency: string; period?: string; voting?: Voting }

/** A claw-back or a withdrawal. Nobody is told who has voted, only how many. */
type Proposal = {
  id: string
  /** That of the list. */
  state: string
  address: string
  amountBaseUnits: string
  reason?: string
  /**
   * Operators who may not vote on this proposal; voteOn refuses them.
   */
  excludedAdminIds?: string[]
  voting: Voting
  /** Of a claw-back. */
  payoutId?: string
  partnerId?: string
  /**
   * Makes the detail call fail with a 500, while the list still contains the proposal.
   */
  isBroken?: boolean
}

declare module '../world' {
  interface Common {
    referralPayouts: Payout[]
    revocations: Proposal[]
    treasuryWithdrawals: Proposal[]
  }
}

const OPERATOR = idNamed('operator/operator')
const OTHERS = ['ines', 'marc', 'yuki'].map((name) => idNamed(`operator/${name}`))

const approvals = (...adminIds: string[]): Ballot[] => adminIds.map((adminId) => ({ adminId, decision: 'approve' }))
const counted = ({ votes }: Voting, wanted: Decision) => votes.filter(({ decision, retractedAt }) => decision === wanted && !retractedAt).length
/**
 * Approvals and rejections are held to the same number, and the vote closes when either reaches
 * it. One of each with two required, as in payout-5, is still open.
 */
const isOpen = (voting: Voting) => counted(voting, 'approve') < voting.requiredApprovals && counted(voting, 'reject') < voting.requiredApprovals

function begin(common: World['common'], world: World): void {
  const payout = (id: string, amountMinor: number, voting?: Voting, more: Partial<Payout> = {}): Payout => ({
    id,
    partnerId: idNamed(id),
    amountMinor,
    currency: 'USDC',
    voting,
    ...more,
  })
  // The payouts cover a vote without ballots, one already approved by the operator, one with a
  // retracted rejection, one without any voting, and one with ballots on both sides.
  common.referralPayouts = [
    payout('payout-1', 125_500_000, { votes: [], requiredApprovals: 3 }, { partnerEmail: 'partner@ulvera.example', period: '202507' }),
    payout('payout-2', 48_250_000, { votes: approvals(OPERATOR), requiredApprovals: 3 }, { partnerEmail: 'partner-older@ulvera.example', period: '202507' }),
    payout('payout-3', 9_990_000, {
      votes: [{ adminId: OPERATOR, decision: 'reject', reason: 'The numbers look wrong.', retractedAt: world.time() }],
      requiredApprovals: 2,
    }),
    payout('payout-4', 1_000_000),
    payout(
      'payout-5',
      310_000_000,
      { votes: [...approvals(OTHERS[0]!), { adminId: OTHERS[1]!, decision: 'reject' }], requiredApprovals: 2 },
      { partnerEmail: 'both@ulvera.example', period: '202506' },
    ),
  ]
  const address = (name: string) => keyNamed(`referral/${name}`).address
  // What is passed in `more` is spread last, so it replaces the defaults, including the voting as
  // a whole.
  const clawBack = (id: string, more: Partial<Proposal> = {}): Proposal => ({
    ...{ id, state: 'revoke_voting', address: address(id), amountBaseUnits: '20500000', payoutId: 'payout-0', partnerId: idNamed(id) },
    ...{ voting: { votes: approvals(OTHERS[0]!), requiredApprovals: 3 }, ...more },
  })
  // The claw-backs cover an ordinary vote, one that excludes the operator, one whose details
  // cannot be loaded, and one closed by three approvals out of three.
  common.revocations = [
    clawBack('allocation-1', { reason: 'The referred accounts belong to one person.' }),
    clawBack('allocation-2', { excludedAdminIds: [OPERATOR] }),
    clawBack('allocation-3', { isBroken: true }),
    clawBack('allocation-4', { voting: { votes: approvals(...OTHERS), requiredApprovals: 3 } }),
  ]
  // A withdrawal in the state "voting" gets one approval of three and is open; any other state
  // gets all three and is closed.
  const withdrawal = (id: string, state: string): Proposal => ({
    ...{ id, state, address: address(id), amountBaseUnits: '5000000000', reason: 'Moves the reserve to the new vault.' },
    voting: { votes: state === 'voting' ? approvals(OTHERS[2]!) : approvals(...OTHERS), requiredApprovals: 3 },
  })
  common.treasuryWithdrawals = [withdrawal('withdrawal-1', 'voting'), withdrawal('withdrawal-2', 'executed')]
}

const refused = (code: string, message: string) => new Refusal(409, message, { code })

function operatorOf({ person }: Call): string {
  if (!person.operator) throw refused('vote_excluded', 'You cannot vote here.')
  return person.operator.id
}

/**
 * Wraps a reading call so that someone who is not an operator is refused before the answer is put
 * together.
 */
const forOperators =
  (answer: (call: Call) => unknown) =>
  (call: Call): unknown => {
    operatorOf(call)
    return answer(call)
  }

function found<T extends { id: string }>(list: T[], { params }: Call): T {
  const one = list.find(({ id }) => id === params.id)
  if (!one) throw new Refusal(404, 'We could not find this vote.')
  return one
}

/**
 * The decision and reason are checked first, so a malformed vote is refused with 400 or 422 before
 * it matters who cast it.
 */
function ballotOf(call: Call): Ballot {
  const { decision, reason } = call.body ?? {}
  if (decision !== 'approve' && decision !== 'reject') throw new Refusal(400, 'A vote approves or rejects.')
  if (decision === 'reject' && !reason) throw new Refusal(422, 'A rejection needs a reason.')
  return { adminId: operatorOf(call), decision, reason }
}

function openVoting(voting: Voting | undefined): Voting {
  // A payout without voting is refused in the same way as a vote that has closed.
  if (!voting || !isOpen(voting)) throw refused('no_open_voting', 'This vote is closed.')
  return voting
}

function voteOnPayout(call: Call) {
  const ballot = ballotOf(call)
  const voting = openVoting(found(call.world.common.referralPayouts, call).voting)
  // Drops the operator's earlier ballot, retracted or not, before adding the new one, so nobody
  // counts twice. If the operator rejects payout-2 after approving it, it goes from one approval
  // to none, with one rejection.
  voting.votes = [...voting.votes.filter(({ adminId }) => adminId !== ballot.adminId), ballot]
  return {}
}

function retract(call: Call) {
  const voting = openVoting(found(call.world.common.referralPayouts, call).voting)
  // Finds an active ballot alone, so retracting twice is refused and the first time of retraction
  // stays.
  const own = voting.votes.find(({ adminId, retractedAt }) => adminId === operatorOf(call) && !retractedAt)
  if (!own) throw refused('invalid_state', 'There is no vote to retract.')
  own.retractedAt = call.world.time()
  return {}
}

type Proposals = (common: World['common']) => Proposal[]

/**
 * Takes a function that picks the list, so that claw-backs and withdrawals share the same voting
 * rules.
 */
const voteOn = (proposals: Proposals) => (call: Call) => {
  const ballot = ballotOf(call)
  const { voting, excludedAdminIds } = found(proposals(call.world.common), call)
  if (excludedAdminIds?.includes(ballot.adminId)) throw refused('vote_excluded', 'You proposed this.')
  // A vote whose answer was lost is cast again, and must not count twice.
  if (voting.votes.some(({ adminId }) => adminId === ballot.adminId)) throw refused('vote_conflict', 'You have voted on this.')
  // Openness is checked last. On a closed vote, an operator who has voted is told of the conflict,
  // and one who has not is told that it is closed.
  openVoting(voting).votes.push(ballot)
  return {}
}

/**
 * Gives counts instead of ballots. The state here follows from those counts and is separate from
 * the proposal's own state, such as "executed".
 */
const shownVoting = ({ voting, excludedAdminIds }: Proposal) => ({
  state: isOpen(voting) ? 'open' : 'closed',
  approvals: counted(voting, 'approve'),
  rejections: counted(voting, 'reject'),
  requiredApprovals: voting.requiredApprovals,
  excludedAdminIds,
})

function revocation(call: Call) {
  const proposal = found(call.world.common.revocations, call)
  if (proposal.isBroken) throw new Refusal(500, FAULT)
  const { id, payoutId, partnerId, address: beneficiaryAddress, amountBaseUnits, reason } = proposal
  return { allocation: { id, payoutId, partnerId, beneficiaryAddress, amountBaseUnits }, reason, voting: shownVoting(proposal) }
}

function withdrawal(call: Call) {
  const proposal = found(call.world.common.treasuryWithdrawals, call)
  const { id, address: destinationAddress, amountBaseUnits, reason } = proposal
  return { id, destinationAddress, amountBaseUnits, reason, voting: shownVoting(proposal) }
}

/**
 * Returns the first items up to the limit, or 50 if none is given.
 */
const page = <T>(items: T[], { query }: Call) => ({ items: items.slice(0, Number(query.limit ?? 50)) })
/**
 * Filters only when open votes are asked for. Even then a payout without voting stays in the list,
 * as payout-4 does.
 */
const isAskedFor = ({ query }: Call, voting: Voting | undefined) => query.votingStatus !== 'open' || !voting || isOpen(voting)

/** What the operators of the partner programme decide together. */
export const referralVotes: Area = {
  begin,
  referral: {
    'GET /admin/payouts': forOperators((call) =>
      page(
        call.world.common.referralPayouts.filter(({ voting }) => isAskedFor(call, voting)),
        call,
      ),
    ),
    'POST /admin/payouts/:id/votes': voteOnPayout,
    'DELETE /admin/payouts/:id/votes/me': retract,
    'GET /admin/onchain/allocations': forOperators((call) =>
      page(
        call.world.common.revocations.filter(({ state }) => !call.query.state || state === call.query.state).map(({ id }) => ({ id })),
        call,
      ),
    ),
    'GET /admin/onchain/allocations/:id/revoke': forOperators(revocation),
    'POST /admin/onchain/allocations/:id/revoke/votes': voteOn(({ revocations }) => revocations),
    'GET /admin/onchain/withdrawals': forOperators((call) =>
      page(
        call.world.common.treasuryWithdrawals.map(({ id, state }) => ({ id, state })),
        call,
      ),
    ),
    'GET /admin/onchain/withdrawals/:id': forOperators(withdrawal),
    'POST /admin/onchain/withdrawals/:id/votes': voteOn(({ treasuryWithdrawals }) => treasuryWithdrawals),
  },
}
