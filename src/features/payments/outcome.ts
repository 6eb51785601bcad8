/** How a payment ended that did not fail: "pending" when nobody saw its end in time. The money may still arrive. */
export type TransferOutcome = 'completed' | 'pending'
