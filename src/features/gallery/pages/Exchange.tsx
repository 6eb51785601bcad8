/*
 * Shows the parts of the exchange screens with fixed data: the cards for giving and getting, the
 * asset picker and the review page in its phases. Balances, quote and phases are constants, and
 * typing, picking and opening are local state. No quote is requested here, and confirming a review
 * only closes it.
 */
import { useState } from 'react'
import { STATIC_TOKENS, supportedTokenToOption, type SwapQuote, type TokenOption } from '@/api'
import { ReviewPage, SwapAssetPicker, SwapExchangeCard, type ReviewPhase } from '@/features/swap/screens'
import { CodedError } from '@/platform/coded-error'
import { Button } from '@/ui'
import { FullScreen } from '../FullScreen'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * Takes a token by its position in the static table and gives it a balance. The constants below
 * rely on that table's order: 0 for dollars, 1 for euros, 2 for SOL. The exclamation mark only
 * quiets the type check; a position past the end is not caught here.
 */
const held = (balance: string, at: number): TokenOption => ({ ...supportedTokenToOption(STATIC_TOKENS[at]!), balance })
const dollars = held('1250.8', 0)
const manyEuros = held('12345678.91', 1)
const sol = held('2.083445871', 2)
const assets = [dollars, manyEuros, sol]

/**
 * The figures fit together: the fee of 3703.70367 is 0.3 percent of 1234567.89, and the minimum of
 * 8189.300327 lies 0.5 percent below 8230.45259, cut to six decimals. Amounts are strings, so no
 * digits are lost to rounding.
 */
const result: SwapQuote = {
  fromAmount: '1234567.89',
  toAmount: '8230.45259',
  toAmountMin: '8189.300327',
  fees: { totalToken: '3703.70367' },
  network: { sufficient: true, requiredSol: '0.00001', availableSol: '2' },
}
/**
 * The assets and the request name the same pair twice, so a change to one needs the other. The
 * const assertion keeps purpose as the literal "exchange" instead of a plain string.
 */
const exchange = { from: manyEuros, to: sol, request: { fromToken: 'EURC', toToken: 'SOL', amount: '1234567.89', purpose: 'exchange' } as const, result }

/**
 * The names label the samples and serve as React keys; the samples appear in the order written
 * here.
 */
const PHASES: Record<string, ReviewPhase> = {
  Idle: { is: 'idle' },
  Signing: { is: 'processing', stage: 'signing', isLate: false },
  Submitted: { is: 'submitted' },
  'Failed, try again': { is: 'error', error: new CodedError('swap_failed') },
}

export default function Exchange() {
  return (
    <Samples>
      <Sample title="To give: empty, typed, too much">
        <Given asset={dollars} />
        <Given asset={sol} amount="0.123456789" />
        <Given asset={manyEuros} amount="123456789.01" subtext="Insufficient balance" />
      </Sample>
      <Sample title="To get: nothing, on its way, known">
        <SwapExchangeCard label="You get" asset={sol} amount="" />
        <SwapExchangeCard label="You get" asset={sol} amount="" pending />
        <SwapExchangeCard label="You get" asset={manyEuros} amount="123456789.01" subtext="0.003703 SOL Fee" />
      </Sample>
      <Picker />
      <Sample title="Review">
        <SideBySide>
          {Object.entries(PHASES).map(([name, phase]) => (
            <Review key={name} {...{ name, phase }} />
          ))}
          <Review name="No price yet" phase={PHASES.Idle!} exchange={{ ...exchange, result: undefined }} />
        </SideBySide>
      </Sample>
    </Samples>
  )
}

/**
 * The amount passed in only fills the field at first; after that the typed text counts. The
 * subtext is fixed, so "Insufficient balance" stays even when a smaller amount is typed.
 */
function Given({ amount: first = '', ...props }: { asset: TokenOption; amount?: string; subtext?: string }) {
  const [amount, setAmount] = useState(first)
  const [focused, setFocused] = useState(false)
  return (
    <SwapExchangeCard
      {...props}
      {...{ amount, focused }}
      label="You sell"
      editable
      showMax
      subtextTone="error"
      onAmountChange={setAmount}
      onMaxPress={() => setAmount(props.asset.balance)}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
    />
  )
}

function Picker() {
  // One id drives both the title and the picker's value, so a pick shows in both at once.
  const [id, setId] = useState('usdc')
  const [isOpen, setOpen] = useState(false)
  return (
    <Sample title={`Picked ${id}`}>
      <Button size="small" variant="secondary" onPress={() => setOpen(true)}>
        Pick an asset
      </Button>
      <SwapAssetPicker assets={assets} value={id} open={isOpen} onOpenChange={setOpen} onValueChange={setId} />
    </Sample>
  )
}

/**
 * Without an exchange of its own a sample shows the common one. The sample without a price passes
 * a copy whose result is undefined, and pricedAt is then 0. Otherwise the price is dated at the
 * moment of drawing, so it starts out fresh however long the page has been open. The accepted SOL
 * is given only in the submitted phase.
 */
function Review({ name, phase, exchange: shown = exchange }: { name: string; phase: ReviewPhase; exchange?: Parameters<typeof ReviewPage>[0]['exchange'] }) {
  return (
    <FullScreen name={name}>
      {(close) => (
        <ReviewPage
          exchange={shown}
          pricedAt={shown.result ? Date.now() : 0}
          phase={phase}
          acceptedSol={phase.is === 'submitted' ? '0.00001 SOL' : null}
          onBack={close}
          onConfirm={close}
        />
      )}
    </FullScreen>
  )
}
