export { KYC_STATUS_POLL_MS } from '@/api/identity-checks'

/** Nobody stands before a spinner for longer because something is being read. What does not come by then counts as not read. */
export const KYC_READ_TAKES_MS = 10_000

/** A success stays in sight for this long before the check goes on. */
export const KYC_SUCCESS_DWELL_MS = 1200

/** The card issuer notes an acceptance late: as many answers may still ask for it. */
export const KYC_TERMS_RECORD_GRACE_POLLS = 6

/** A terms page that says nothing for so long does not work here. */
export const KYC_TERMS_BRIDGE_TIMEOUT_MS = 12_000
