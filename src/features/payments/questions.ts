/** What a payment needs to know from the person while it runs. */
export type ReadPasscode = () => Promise<string | null | undefined>

/** Asks whether the person pays the network's fee, in SOL. */
export type ConfirmUserPaysGas = (sol: string) => Promise<boolean>
