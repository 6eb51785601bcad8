/** Why a transaction was not taken, in the network's own words. */
export class ChainError extends Error {
  constructor(
    message: string,
    readonly err: unknown,
    readonly logs: string[] = [],
  ) {
    super(message)
  }
}

const WORDS: Record<string, string> = {
  AccountNotFound: 'Attempt to debit an account but found no record of a prior credit.',
  AlreadyProcessed: 'This transaction has already been processed',
  BlockhashNotFound: 'Blockhash not found',
  InsufficientFundsForFee: 'InsufficientFundsForFee: insufficient lamports for the fee',
}

/** The machine describes its errors as text: "InstructionError(0, Custom(1))", "InsufficientFundsForRent { account_index: 0 }". */
function asJson(text: string): unknown {
  const instruction = /^InstructionError\((\d+), (?:Custom\((\d+)\)|(\w+).*)\)$/s.exec(text)
  if (instruction) return { InstructionError: [Number(instruction[1]), instruction[2] ? { Custom: Number(instruction[2]) } : instruction[3]] }
  const account = /^(\w+) \{ account_index: (\d+) \}$/.exec(text)
  return account ? { [account[1]!]: { account_index: Number(account[2]) } } : text
}

export function chainError(text: string, logs: string[] = []): ChainError {
  if (text === 'SignatureFailure') return new ChainError('Transaction signature verification failure', text, logs)
  const cause = logs.find((line) => /insufficient/i.test(line))
  // The token programs write it in two words, callers look for one.
  const details = cause ? `: ${cause.replace(/insufficient funds/i, 'InsufficientFunds')}` : ''
  return new ChainError(`Transaction simulation failed: ${WORDS[text] ?? text}${details}`, asJson(text), logs)
}
